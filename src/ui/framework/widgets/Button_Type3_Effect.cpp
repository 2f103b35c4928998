/*
 * Waits a frame after the press, then switches the effect's picture on and starts its animation;
 * while the object is hidden, nothing starts.
 */
#include "ui/framework/widgets/Button_Type3_Effect.h"

#include "ui/framework/widgets/SpriteAnimController.h"

COMPONENT(Button_Type3_Effect, Component, FIELDS(Image_ClickEff), ACTIONS(Type3_Effect))

void Button_Type3_Effect::Type3_Effect() {
    if (Object().ActiveInHierarchy()) Start(Play());
}

Routine Button_Type3_Effect::Play() {
    co_await NextFrame(); // the press itself may hide the button
    Image_ClickEff->Object().SetActive(true);
    Image_ClickEff->EffStart();
}
