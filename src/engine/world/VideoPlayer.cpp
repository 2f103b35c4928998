#include "engine/world/VideoPlayer.h"

#include "engine/ClassInfo.h"

COMPONENT(VideoPlayer, Animated, FIELDS(File, Loops, Speed), ACTIONS(Prepare, Play, Pause, Stop))

void VideoPlayer::Prepare() {
    isPreparing = true;
    isPrepared = false;
}
void VideoPlayer::Play() {
    if (!isPrepared && !isPreparing) Prepare();
    isPlaying = true;
}
void VideoPlayer::Pause() {
    isPlaying = false;
}
void VideoPlayer::Stop() {
    isPlaying = isPreparing = isPrepared = false;
    time = 0;
}
void VideoPlayer::Disabled() {
    Animated::Disabled();
    Stop();
}

void VideoPlayer::Advance(float seconds) {
    if (isPreparing) {
        isPreparing = false;
        isPrepared = true;
        time = 0;
        length = LengthOf(File);
        Prepared.Fire();
        return;
    }
    if (!isPlaying || !isPrepared) return;
    time += seconds * Speed;
    if (time < length) return;
    time = Loops && length > 0 ? std::fmod(time, length) : length;
    if (!Loops || length <= 0) isPlaying = false;
    LoopPointReached.Fire();
}

double VideoPlayer::LengthOf(const std::string&) {
    return 0;
}
