// The sparks where the player has pressed something.
#include "ui/older/OlderItemsFixture.h"

#include "ui/framework/UIClickEffManager.h"
#include "ui/framework/widgets/SpriteAnimController.h"

using PressSparksTest = OlderItemsFixture;

TEST_F(PressSparksTest, TheSparksOfAPressEnd) {
    Own(Hat);
    const auto bag = OpenBag();
    UIClickEffManager& sparks = *Game().UIClickEffManager_;
    sparks.UIEffect(&bag->InvenListItem[0]->Object());
    // Seen to be on first, because the check after sixty frames would also pass for sparks that
    // never began.
    EXPECT_TRUE(IsShown(sparks.Image_ClickEff[0]));
    App::RunFrames(60);
    EXPECT_FALSE(IsShown(sparks.Image_ClickEff[0]));
}
