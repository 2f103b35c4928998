#include "ui/login/LoginTitle.h"

COMPONENT(LoginTitle, Skeleton, FIELDS(), ACTIONS())

static constexpr int TitleTrack = 1;

void LoginTitle::Enabled() {
    Skeleton::Enabled();
    const float length = SetAnimation(TitleTrack, "Black", false);
    Advance(0); // shows the first frame at once, in which nothing is written yet
    Start(PlayTitle(length));
}
Routine LoginTitle::PlayTitle(float seconds) {
    co_await Seconds(seconds);
    SetAnimation(TitleTrack, "Loop", true);
}
