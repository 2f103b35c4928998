#include "ui/login/LoginTitle.h"

#include "engine/ui/Image.h"
#include "game/Localization.h"

COMPONENT(LoginTitle, Skeleton, FIELDS(), ACTIONS())

static constexpr int TitleTrack = 1;

void LoginTitle::Created() {
    if (Localization::Language() == "Korean") return;
    for (const Ref<Image>& letter : Object().GetComponentsInChildren<Image>(true))
        if (letter->SpriteName().starts_with("Title_")) letter->SetSpriteName(letter->SpriteName() + "_Kanji");
}
void LoginTitle::Enabled() {
    Skeleton::Enabled();
    const float length = SetAnimation(TitleTrack, "Black", false);
    Advance(0); // nothing is written yet when it is first seen
    Start(PlayTitle(length));
}
Routine LoginTitle::PlayTitle(float seconds) {
    co_await Seconds(seconds);
    SetAnimation(TitleTrack, "Loop", true);
}
