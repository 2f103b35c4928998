// Shows developers the afterimages that no skill leaves.
#include "tools/debug/DeveloperTests.h"

#include "game/GameMain.h"
#include "map/Afterimages.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"
#include "world/field/GOPoolManager.h"

template <typename Image>
static Ref<Image> NewAfterimage(const char* name) {
    // The name chooses the pool's object, and Image must be a component that it carries, since the
    // callers use the result at once.
    return Game()
        .ModelAfterimagePoolManager->OutPool(name, OwnCharacter()->Object().Position(), {})
        ->GetComponent<Image>();
}
// Of the player's character, copied as it is now.
static void LeaveModel() {
    NewAfterimage<ModelAfterimage>("ModelAfterimage")->SetToolAfterimage(OwnCharacter()->_ModelSocket);
}
static void LeavePicture() {
    constexpr float Seconds = 2;
    NewAfterimage<AfterImage>("AfterImage")
        ->StartAfterImage("Icon_Sword_1", OwnCharacter()->centerPos->Position(), Seconds);
}

// Constructing this object enters both buttons under the topic, so no other code has to call these
// functions by name.
static const DeveloperTests figures("FigureTests", {{"모델 잔상", LeaveModel}, {"그림 잔상", LeavePicture}});
