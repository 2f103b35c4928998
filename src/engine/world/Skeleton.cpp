#include "engine/world/Skeleton.h"

#include "engine/ClassInfo.h"
#include "engine/world/AnimationTable.h"

COMPONENT(Skeleton, Animated, FIELDS(Art, TimeScale, Alpha, FirstAnimation, FirstLoops), ACTIONS(ClearTracks))

void Skeleton::Enabled() {
    Animated::Enabled();
    if (tracks.empty() && !FirstAnimation.empty()) SetAnimation(0, FirstAnimation, FirstLoops);
}

float Skeleton::SetAnimation(int track, std::string_view name, bool loop) {
    auto clip = AnimationTable::SkeletonAnimation(Art, name);
    ++version;
    tracks[track] = {{clip, loop, 0}};
    return clip->Length;
}
float Skeleton::AddAnimation(int track, std::string_view name, bool loop, float delay) {
    auto clip = AnimationTable::SkeletonAnimation(Art, name);
    tracks[track].push_back({clip, loop, std::max(0.f, delay)});
    return clip->Length;
}
void Skeleton::ClearTrack(int track) {
    ++version;
    tracks.erase(track);
}
void Skeleton::ClearTracks() {
    ++version;
    tracks.clear();
}
float Skeleton::AnimationLength(std::string_view name) const {
    return AnimationTable::SkeletonAnimation(Art, name)->Length;
}
const std::string& Skeleton::AnimationName(int track) const {
    static const std::string none;
    auto found = tracks.find(track);
    return found == tracks.end() || found->second.empty() ? none : found->second.front().Clip->Name;
}
float Skeleton::AnimationTime(int track) const {
    auto found = tracks.find(track);
    return found == tracks.end() || found->second.empty() ? 0 : found->second.front().Time;
}

void Skeleton::RunEvent(const ClipEvent& event) {
    Told.Fire(telling, event.Call);
}

void Skeleton::Advance(float seconds) {
    std::vector<int> playing;
    for (const auto& [track, entries] : tracks) playing.push_back(track);
    for (int track : playing) AdvanceTrack(track, seconds * TimeScale);
}

void Skeleton::AdvanceTrack(int track, float seconds) {
    auto found = tracks.find(track);
    if (found == tracks.end() || found->second.empty() || seconds <= 0) return;
    Entry& entry = found->second.front();
    std::shared_ptr<const ClipInfo> clip = entry.Clip;
    float from = entry.Time > 0 ? entry.Time : -1, to = entry.Time + seconds, length = clip->Length;
    bool rounds = entry.Loops && length > 0, ends = entry.Time < length && to >= length;
    entry.Time = rounds ? std::fmod(to, length) : to;
    uint32_t before = version;
    telling = track;
    RunEvents(*clip, from, std::min(to, length));
    if (version == before && ends) Completed.Fire(track, clip->Name);
    if (version != before) return;
    if (rounds && ends) RunEvents(*clip, -1, std::fmod(to, length));
    if (version != before) return;
    // What waits behind a loop takes over at the end of its round.
    std::vector<Entry>& entries = tracks[track];
    if (entries.size() > 1 && to >= length + entries[1].Delay) {
        entries.erase(entries.begin());
        ++version;
    }
}
