// The buttons for those who stand near the player.
#include "ui/ScreenTest.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "ui/hud/Interact_Button_ManageMent.h"

// Checks that the button for another player follows his distance, and that repeated or unknown
// numbers do no harm to the list.
class NearbyButtonsTest : public ScreenTest {};

TEST_F(NearbyButtonsTest, GoWithTheDistance) {
    constexpr uint32_t Other = 77;
    const Ref<PC> other = SceneObject::Create("Other")->AddComponent<PC>();
    other->userName = "임꺽정";
    Interact_Button_ManageMent& buttons = *screen->Interact_Button_ManageMent_;
    buttons.PCEvent.AddLisner(Other, other);
    // The number is taken already, so this call is logged and the first player stays, as his name
    // on the button shows.
    buttons.PCEvent.AddLisner(Other, me);
    EXPECT_TRUE(HasLogged("Same Key"));
    // A distance of 3 still counts as near and 3.01 doesn't. Set_DistanceValue is called after
    // each move to apply it.
    other->Object().SetPosition({3, 0, 0});
    buttons.PCEvent.Set_DistanceValue();
    const Ref<Interact_Button> button = buttons.PCEvent._Dic_Interact_Button.Get(Other);
    ASSERT_TRUE(IsShown(button));
    EXPECT_EQ(button->_Bottom_Text->GetText(), other->GetName());
    other->Object().SetPosition({3.01f, 0, 0});
    buttons.PCEvent.Set_DistanceValue();
    EXPECT_FALSE(IsShown(button));
    EXPECT_EQ(buttons.Active_Button(), button) << "used again";
    buttons.PCEvent.RemoveLisner(Other);
    buttons.PCEvent.RemoveLisner(Other + 1); // there is nobody with this number
    EXPECT_TRUE(buttons.PCEvent._Dic_Interact_List.Empty());
}
