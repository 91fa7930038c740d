namespace Cellora.Data;

/// <summary>What the player was shown once. The misspelt names stand in every stored record.</summary>
sealed class TutorialData : ContextHolder<TutorialData.Record>
{
    public sealed class Record
    {
        public bool isFirst = true;
        public bool isOpendReview;
        public bool isOpendReviewMail;
        public bool isFirstRotate = true;
        public bool isFirstVideoAds = true;
        public bool isFirstTimeAttack = true;
    }
}
