// How a character comes into the field and leaves it. The camera follows the own one.
#include "game/GameOption.h"
#include "game/GameScreen.h"
#include "game/rules/AttackRules.h"
#include "map/EffectEndEvent.h"
#include "world/FieldSounds.h"
#include "world/NPC.h"
#include "world/camera/CameraActionInfo.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

// Plays the arrival and the departure of a character. DoFadeIn and DoFadeOut note the phase in
// nFadeIn, end a fade that still runs, show the warp effect and start the matching routine. For
// the own character, while it lives in the field, that routine waits for a camera action; a
// departing character that isn't the living own one just waits a set time. The routine then resets
// nFadeIn, and FadeOut removes other characters from the field.
bool Character::IsLivingSelf() const {
    if (myType != CharacterType::YOU || !GameMain::Instance) return false;
    const Ref<Clickable> own = Game()._FieldObjectManage->liveFieldDic.Get(unique);
    return own && own->deadOrAlive != DeadOrAlive::DEAD;
}

// Both routines end here, since a FadeOut left running would remove a character that has meanwhile
// come back.
void Character::StopFading() {
    Stop(DisAppearRoutine);
    DisAppearRoutine = nullptr;
    Stop(AppearRoutine);
}

void Character::DoFadeIn() {
    nFadeIn = ComesIn;
    StopFading();
    if (GameMain::Instance) {
        Game().OutPoolEffect(this, "EFF_Warp_In", bottomPos->Position(), {}, Vector3::One, false);
        PlaySoundOf(*this, "EFF_Warp_End");
    }
    Start(AppearRoutine, FadeIn());
}

Routine Character::FadeIn() {
    if (IsLivingSelf()) {
        GameScreen::CloseAll();
        GameScreen::StopCameraAction();
        co_await GameScreen::CameraAction(CameraActionInfo::OfArrival, &Object());
        // Another camera action may have begun meanwhile.
        if (Game()._bCamera_Action && Game()._iCameraActionIndex == CameraActionInfo::OfArrival)
            GameScreen::StopCameraAction();
    }
    // Characters other than the living own one get here without any wait.
    nFadeIn = NotFading;
}

void Character::DoFadeOut() {
    nFadeIn = GoesOut;
    StopFading();
    if (GameMain::Instance) {
        NPC* npc = dynamic_cast<NPC*>(this);
        // The training dummy disappears with the effect of its appearance.
        if (npc && npc->Index() == AttackRules::FirstDummy) {
            npc->AppearEff();
            Start(DisAppearRoutine, FadeOut());
            return;
        }
        Ref<PlayerControl> control = Game().playerControl;
        // The player's control must let go of a target that is about to be removed.
        if (control && control->GetClickedTarget() == Ref<Character>(this)) control->ClearAllAction();
        Game().OutPoolEffect(this, "EFF_Warp_Out_After", bottomPos->Position(), {}, Vector3::One, false);
        Game().SoundEffect("EFF_Warp_Start", Object().Position(), LoudAs::WhoIsThere, SoundFrom::Window);
    }
    Start(DisAppearRoutine, FadeOut());
}

Routine Character::FadeOut() {
    if (IsLivingSelf()) {
        GameScreen::CloseAll();
        co_await GameScreen::CameraAction(CameraActionInfo::OfDeparture, &Object());
    } else {
        co_await Seconds(GameMain::Instance ? Game().gameOption->DisAppearTime_ReadyEff : 0);
    }
    // Without a running game there is no field to remove the character from, and nFadeIn stays at
    // GoesOut.
    if (!GameMain::Instance) co_return;
    nFadeIn = NotFading;
    if (myType != CharacterType::YOU) Game()._FieldObjectManage->RemoveFieldObject(unique); // the own character stays
}
