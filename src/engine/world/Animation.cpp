/*
 * Joins the frame loop while the component is enabled. Play puts a fresh ClipTime into `playing`
 * and shows it at once, Advance moves it on and shows the result, and a stop or the end of a clip
 * that doesn't loop empties it.
 */
#include "engine/world/Animation.h"

#include "engine/ClassInfo.h"
#include "engine/world/AnimationTable.h"

COMPONENT(Animation, Component, FIELDS(Clip, PlayWhenShown, Speed), ACTIONS(Play, Rewind, Stop))

void Animation::Enabled() {
    JoinFrames();
    if (PlayWhenShown) Play();
}
void Animation::Disabled() {
    LeaveFrames();
    Stop();
}

bool Animation::Play() {
    return !Clip.empty() && Play(Clip);
}
bool Animation::Play(const std::string& name) {
    if (name.empty()) return false;
    playing = ClipTime(AnimationTable::Clip(name));
    pose.Show(Object(), playing);
    return true;
}
void Animation::Rewind() {
    if (playing) playing = ClipTime(playing.Clip);
}
void Animation::Stop() {
    playing = {};
    pose.End();
}
float Animation::Length() const {
    return Clip.empty() ? 0 : Length(Clip);
}
float Animation::Length(std::string_view name) {
    return AnimationTable::Clip(name)->Length;
}

void Animation::Advance(float seconds) {
    if (!playing) return;
    const bool loops = playing.Loops;
    const bool hasEnded = Proceed(playing, seconds * Speed) && !loops;
    pose.Show(Object(), playing);
    if (!hasEnded) return;
    // Emptied before the handlers run, so that a clip that one of them starts isn't wiped out.
    playing = {};
    Ended.Fire();
}
