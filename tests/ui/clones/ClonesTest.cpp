// The window of clones, and what it shares with others.
#include "ui/clones/Clones.h"

#include "ItemNumbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "game/News.h"
#include "game/records/SocialRecords.h"
#include "ui/clones/Control_Clone_Info.h"
#include "ui/clones/ListItem_CloneInventory.h"
#include "ui/clones/UICon_Clone.h"
#include "ui/items/ItemsFixture.h"

using ClonesTest = WindowFixture;
using CloneWindowTest = ItemsFixture;

// The state outweighs the number: the record still says 120 when the clone has fallen, yet the
// label must show 0 of 281 and the bar must be empty. The maximum stays as it is.
TEST_F(ClonesTest, AFallenOneHasNoLifeLeft) {
    const Ref<Text> label = SceneObject::Create("Label", canvas)->AddComponent<Text>();
    const Ref<Image> bar = SceneObject::Create("Bar", canvas)->AddComponent<Image>();
    CloneInfo clone;
    clone.i32CloneMAXHP = 281;
    clone.i32CloneCurHP = 120;
    Clones::ShowLife(clone, label, bar);
    EXPECT_EQ(label->GetText(), "120 / 281");
    clone.eCloneSummonState = ENUM_CLONE_SUMMON_STATE::ENUM_CLONE_SUMMON_STATE_DIE;
    Clones::ShowLife(clone, label, bar);
    EXPECT_EQ(label->GetText(), "0 / 281");
    EXPECT_EQ(bar->FillAmount(), 0);
}

// The potions are added only after the window is open, so the 7 can't come from opening it. It has
// to count again when it hears that the items have changed. Which potion is counted is set in
// mainHpIndex before that.
TEST_F(CloneWindowTest, TheirPotionsFollowTheBag) {
    Game().mainHpIndex = Potion;
    const auto window = Open<UICon_Clone>(enum_UICon::UICon_Clone);
    ASSERT_TRUE(window);
    window->Open(); // in the game it opens when the server has told of the clones
    OwnSome(Potion, 7);
    News::Tell(Refresh::Items);
    EXPECT_EQ(window->_Control_Clone_Info->_Text_HPPotionCnt->GetText(), "7");
}

TEST_F(CloneWindowTest, ARowForNothingIsEmpty) {
    constexpr int Unknown = 999'999;
    const auto row = Templates::Make<ListItem_CloneInventory>("ListItem_CloneInventory", canvas);
    row->SetImageItem(7, Potion);
    EXPECT_EQ(row->_txtItemCount->GetText(), "7");
    EXPECT_TRUE(IsShown(row->_imgItem));
    // Two ways of being nothing: none of a known item, and seven of an unknown one. The row is
    // filled before each, so the texts and the picture must be cleared and not merely left unset.
    for (const auto& [count, item] : {std::pair{0, int{Potion}}, {7, Unknown}}) {
        row->SetImageItem(7, Potion);
        row->SetImageItem(count, item);
        EXPECT_EQ(row->_txtItemCount->GetText() + row->_txtItemIndex->GetText(), "") << item;
        EXPECT_FALSE(IsShown(row->_imgItem)) << item;
    }
}
