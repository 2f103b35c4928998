#include "engine/world/Skeleton.h"

#include "engine/ClassInfo.h"
#include "engine/draw/Painter.h"
#include "engine/draw/Picture.h"
#include "engine/draw/SpriteArt.h"
#include "engine/world/AnimationTable.h"

#include <numbers>

COMPONENT(Skeleton, Graphic, FIELDS(Art, TimeScale, FirstAnimation), ACTIONS(ClearTracks))

void Skeleton::Enabled() {
    JoinFrames();
    if (!FirstAnimation.empty() && !Current(0)) SetAnimation(0, FirstAnimation, true);
}

void Skeleton::Disabled() {
    LeaveFrames();
    pose.End();
}

const Skeleton::Entry* Skeleton::Current(int track) const {
    for (const Track& at : tracks)
        if (at.Number == track) return at.Entries.empty() ? nullptr : &at.Entries.front();
    return nullptr;
}
Skeleton::Track& Skeleton::Ensure(int track) {
    for (Track& at : tracks)
        if (at.Number == track) return at;
    return tracks.emplace_back(Track{track, {}});
}

bool Skeleton::HasAnimation(std::string_view name) const {
    return AnimationTable::SkeletonClip(Art, name) != nullptr;
}
float Skeleton::SetAnimation(int track, std::string_view name, bool loop) {
    ClearTrack(track);
    return AddAnimation(track, name, loop);
}
float Skeleton::AddAnimation(int track, std::string_view name, bool loop, float delay) {
    auto clip = AnimationTable::SkeletonClip(Art, name);
    if (!clip) return 0;
    std::vector<Entry>& entries = Ensure(track).Entries;
    double until = 1;
    if (entries.size() == 1) { // this one plays already: a loop ends its round, and what has ended isn't waited for
        const ClipTime& present = entries[0].Playing;
        until = std::max(until, present.Loops ? std::ceil(present.Rounds) : present.Rounds);
    }
    ClipTime playing(clip);
    playing.Loops = loop;
    entries.push_back({std::move(playing), std::max(0.f, delay), until});
    return clip->Length;
}
void Skeleton::Show(std::shared_ptr<const Picture> picture) {
    if (own == picture) return;
    own = picture;
    LookChanged();
}

void Skeleton::ClearTrack(int track) {
    Ensure(track).Entries.clear();
}
void Skeleton::ClearTracks() {
    for (Track& track : tracks) track.Entries.clear();
}

const std::string& Skeleton::AnimationName(int track) const {
    static const std::string none;
    const Entry* current = Current(track);
    return current ? current->Playing.Name() : none;
}

const Skeleton::Track* Skeleton::TrackPlaying(uint64_t id) const {
    for (const Track& track : tracks)
        if (!track.Entries.empty() && track.Entries.front().Playing.Id == id) return &track;
    return nullptr;
}
bool Skeleton::Plays(uint64_t id) const {
    return TrackPlaying(id) != nullptr;
}
void Skeleton::Tell(const ClipEvent& event, uint64_t id) {
    if (const Track* track = TrackPlaying(id)) Told.Fire(track->Number, event.Call);
}

void Skeleton::Advance(float seconds) {
    // Handlers may add tracks, so this loops by index.
    for (size_t i = 0; i < tracks.size(); ++i) AdvanceTrack(tracks[i].Number, seconds * TimeScale);
    const Entry* current = Current(0);
    for (size_t i = 0; i < tracks.size() && !current; ++i) current = Current(tracks[i].Number);
    pose.Show(Object(), current ? current->Playing : ClipTime());
    if (Sway() != drawnSway || Lean() != drawnLean) LookChanged();
}

void Skeleton::AdvanceTrack(int number, float seconds) {
    if (!Current(number)) return;
    Entry& present = Ensure(number).Entries.front();
    const std::shared_ptr<const ClipInfo> clip = present.Playing.Clip;
    const uint64_t id = present.Playing.Id;
    const bool hasEnded = Proceed(present.Playing, seconds);
    if (hasEnded) Completed.Fire(number, clip->Name);
    // Handlers of both events may have changed the tracks, so `present` isn't used any more.
    if (!Plays(id)) return;
    std::vector<Entry>& entries = Ensure(number).Entries;
    if (entries.size() < 2) return;
    // The next animation begins when the present one has reached its end. For a loop that is the end of a round.
    const double since = (entries[0].Playing.Rounds - entries[1].Until) * clip->Length;
    if (since >= entries[1].Delay) entries.erase(entries.begin());
}

// The picture only moves in steps, so that it needn't be drawn in each frame.
static float InSteps(float phase) {
    constexpr float Steps = 16;
    return std::floor(phase * Steps) / Steps;
}

// The picture gets a little taller and shorter with the animation, as if it were breathing.
float Skeleton::Sway() const {
    const Entry* current = Current(0);
    if (!current || current->Playing.Length() <= 0) return 0;
    constexpr float Deepest = 0.012f; // of its height
    const float step = InSteps(current->Playing.Phase());
    return std::sin(step * 2 * std::numbers::pi_v<float>) * Deepest;
}

// The animations on the other tracks make the figure lean to the side for a moment.
float Skeleton::Lean() const {
    float degrees = 0;
    for (const Track& track : tracks) {
        const Entry* added = track.Number == 0 ? nullptr : Current(track.Number);
        if (!added || added->Playing.Clip->Lean == 0) continue;
        const float step = InSteps(added->Playing.Phase());
        degrees += std::sin(step * std::numbers::pi_v<float>) * added->Playing.Clip->Lean;
    }
    return degrees;
}

void Skeleton::Draw(Painter& painter, Vector2 size) {
    drawnSway = Sway();
    drawnLean = Lean();
    const Entry* current = Current(0);
    const std::string& art = current && !current->Playing.Clip->Picture.empty() ? current->Playing.Clip->Picture : Art;
    const std::shared_ptr<const Picture> picture = own ? own : art.empty() ? nullptr : SpriteArt::Find(art);
    if (!picture || picture->Size().X <= 0 || picture->Size().Y <= 0) return;
    float scale = std::min(size.X / picture->Size().X, size.Y / picture->Size().Y);
    float width = picture->Size().X * scale, height = picture->Size().Y * scale;
    painter.Save();
    painter.Translate({size.X / 2, size.Y});
    painter.Rotate(drawnLean);
    painter.Scale({1 - drawnSway, 1 + drawnSway});
    painter.DrawPicture(*picture, {-width / 2, -height, width, height}, {.Tint = GetColor()});
    painter.Restore();
}
