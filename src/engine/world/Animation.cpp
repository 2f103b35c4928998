#include "engine/world/Animation.h"

#include "engine/ClassInfo.h"
#include "engine/world/AnimationTable.h"

COMPONENT(Animation, Animated, FIELDS(Clip, PlayWhenShown, Speed), ACTIONS(Play, Rewind, Stop))

void Animation::Enabled() {
    Animated::Enabled();
    if (PlayWhenShown) Play();
}
void Animation::Disabled() {
    Animated::Disabled();
    Stop();
}

bool Animation::Play() {
    return !Clip.empty() && Play(Clip);
}
bool Animation::Play(const std::string& name) {
    if (name.empty()) return false;
    playing = AnimationTable::Clip(name);
    time = 0;
    ++version;
    return true;
}
void Animation::Rewind() {
    time = 0;
    ++version;
}
void Animation::Stop() {
    playing = nullptr;
    Rewind();
}
bool Animation::IsPlaying(std::string_view name) const {
    return playing && playing->Name == name;
}
float Animation::Length() const {
    return Clip.empty() ? 0 : Length(Clip);
}
float Animation::Length(std::string_view name) {
    return AnimationTable::Clip(name)->Length;
}

void Animation::Advance(float seconds) {
    if (!playing) return;
    std::shared_ptr<const ClipInfo> clip = playing;
    uint32_t before = version;
    float from = time > 0 ? time : -1;
    time = std::max(0.f, time + seconds * Speed);
    RunEvents(*clip, from, std::min(time, clip->Length));
    if (version != before || time < clip->Length) return;
    if (clip->Loops && clip->Length > 0) {
        time = std::fmod(time, clip->Length);
        RunEvents(*clip, -1, time);
        return;
    }
    Stop();
    Ended.Fire();
}
