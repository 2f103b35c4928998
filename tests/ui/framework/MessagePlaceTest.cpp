// Short messages stand where the player neither reads nor presses anything.
#include "InterfaceTest.h"

#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "ui/framework/MessagePlace.h"

class MessagePlaceTest : public InterfaceTest {
protected:
    // Makes a plate like that of a real message and waits until MessagePlace has moved it from the
    // corner where it's made.
    Ref<SceneObject> Tell(const char* text) {
        const Ref<SceneObject> plate = Box(text, {0, 0, 620, 50});
        Make<Text>("text", {10, 5, 600, 40}, plate)->SetText(text);
        plate->AddComponent<MessagePlace>();
        Pass(0.3);
        return plate;
    }
};

TEST_F(MessagePlaceTest, OneStandsBelowTheOther) {
    const Ref<SceneObject> first = Tell("a"), second = Tell("b");
    EXPECT_GT(MiddleOf(*first).Y, 1000);
    // The plates are 50 high. A distance of at least 50 keeps them from overlapping, and less than
    // 80 leaves a gap below 30.
    const float below = MiddleOf(*first).Y - MiddleOf(*second).Y;
    EXPECT_GE(below, 50);
    EXPECT_LT(below, 80);
    const Vector2 place = MiddleOf(*first);
    // The place of a hidden message is free again, so the second one moves up into it.
    first->SetActive(false);
    Pass(0.3);
    EXPECT_EQ(MiddleOf(*second), place);
}

TEST_F(MessagePlaceTest, ItMakesRoomForAWindow) {
    const Ref<SceneObject> message = Tell("a");
    // Twelve buttons in steps of 160 reach from 0 to 1910 and leave no gap that is wide enough for
    // a plate of 620.
    for (int i = 0; i < 12; ++i) // a row of buttons
        Make<Button>("button", {160.f * static_cast<float>(i), 1000, 150, 70})
            ->GetComponent<Image>()
            ->SetSpriteName("UI_Btn1");
    Pass(0.3);
    EXPECT_LT(MiddleOf(*message).Y, 1000);
}

TEST_F(MessagePlaceTest, ItStandsBelowAPanelOfTheFieldEvenIfThatIsEmptyThere) {
    // The panel has no text or button in it. Its picture alone must keep the message away.
    Make<Image>("panel", {500, 900, 920, 170})->SetSpriteName("Panel_Hud");
    EXPECT_LT(MiddleOf(*Tell("a")).Y, 900);
}
