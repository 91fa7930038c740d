namespace Cellora;

partial class JxSound
{
    /// <summary>A clip and its sources, as many as ever played it at the same time.</summary>
    public sealed class ClipInfo(JxSound owner, SoundClip clip)
    {
        readonly List<SoundSource> sources = [];
        int maxCnt;

        public SoundClip Clip => clip;

        /// <summary>Whether it can be heard.</summary>
        public bool IsPlaying => sources.Exists(static source => source is { IsPlaying: true, Volume: > 0 });

        /// <summary>Makes the sources at once, so that the first sounds of a level cost nothing.</summary>
        public void SetMaxChannel(int max)
        {
            maxCnt = max;
            if (max > 0)
                GetPlayer(max - 1);
        }

        public SoundSource GetPlayer(int idx = 0)
        {
            while (sources.Count <= idx)
                sources.Add(CreateAudioSource($"{clip.Name}_{sources.Count}"));
            return sources[idx];
        }

        /// <summary>Answers who plays it: nobody when it already sounds as often as it may.</summary>
        public SoundSource? Play(float volume, bool loop, float pitch = 1)
        {
            var source = sources.Find(static source => !source.IsPlaying);
            if (source == null && maxCnt > 0 && sources.Count >= maxCnt)
            {
                if (owner.WarnOnSkip)
                    Log.Warning($"JxSoundHelper : ChannelCount({maxCnt}) for clip[{clip.Name}] exceeded. skipping..");
                return null;
            }

            source ??= GetPlayer(sources.Count);
            foreach (var channel in owner.channels.Values)
                channel.GiveUp(source);
            (source.Loop, source.Volume, source.Pitch) = (loop, volume, pitch);
            source.Play();
            return source;
        }

        public void Stop() => sources.ForEach(static source => source.Stop());

        public void SetVolume(float vol) => sources.ForEach(source => source.Volume = vol);

        public void SetPitch(float amount) => sources.ForEach(source => source.Pitch = amount);

        SoundSource CreateAudioSource(string name)
        {
            var source = new SoundSource { Clip = clip };
            owner.soundParent.Add(new SceneObject(name) { source });
            return source;
        }
    }
}
