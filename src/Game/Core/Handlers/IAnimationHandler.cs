using System.Collections;

namespace Cellora;

/// <summary>A popup with its own way of coming and going. Each routine ends with its animation.</summary>
interface IAnimationHandler
{
    IEnumerator CoShowAnimation();

    IEnumerator CoHideAnimation();
}
