// The panel that engraves guardians and transforms. A stone gives each of them one more stat.
#include "ui/growth/GuardiansFixture.h"

#include "engine/ui/Button.h"
#include "protocol/Growth.h"
#include "protocol/enums/Items.h"
#include "tables/TextData_Define.h"
#include "tables/growth/TextData_EngraveTransform.h"
#include "ui/framework/widgets/TextArr.h"
#include "ui/growth/guardians/SpiritEngrave.h"
#include "ui/growth/guardians/TransformEngrave_Material.h"
#include "ui/items/ItemIcon_New.h"

namespace {
// Engraves guardians and transforms through the panel that both of their windows share, from the
// choice of a stone to the line that the server's answer brings. The stone chosen in the panel
// goes out by its unique number in CP_AVATAR_ENGRAVE, and SP_AVATAR_ENGRAVE returns the index of a
// table row, from which the panel takes its text. The rows must be connected with their stones
// before a panel opens, which SetUp does. The last two tests work without a window, on a single
// stone slot and on a panel of its own.
class EngravingTest : public GuardiansFixture {
protected:
    static constexpr int Form = Constable;

    void SetUp() override {
        GuardiansFixture::SetUp();
        Game().money = 1000;
        // Connects the table's rows with their stones.
        TextDataHolder::GetTextData_EngraveTransform().AfterReadTextdata();
    }
};

// The panel is open for a transform, in the window of transforms.
class OpenEngravingTest : public EngravingTest {
protected:
    // Goes the player's way to the panel: the transform is held and chosen first, because the
    // panel opens for the chosen one. If an assertion fails here, GoogleTest doesn't run the
    // test's body, so the tests can use the panel without checking it again.
    void SetUp() override {
        EngravingTest::SetUp();
        HoldForm(Form);
        jade = OwnSome(Jade, 2);
        window = OpenTransforms();
        ASSERT_TRUE(Press(*window->Control_TransformInfo_Combine, Form));
        window->Control_TransformInfo_Combine->ClickEngrave();
        App::RunFrames(2);
        panel = window->Object().GetComponentInChildren<SpiritEngrave>(true);
        ASSERT_TRUE(IsShown(panel));
    }
    // Reads the offer from the button's picture, since a press on a button that isn't offered
    // still gets a reaction, such as a toast.
    bool IsOffered() const { return panel->_Button_Engrave->GetComponent<Image>()->SpriteName() == "UI_Btn2"; }

    // The same object that lies in the bag, so a test can lock it in place and knows the unique
    // number to expect.
    std::shared_ptr<ItemLiveData_New> jade;
    Ref<UICon_Transform> window;
    Ref<SpiritEngrave> panel;
};
} // namespace

TEST_F(OpenEngravingTest, MissingAndLockedStonesAreRefused) {
    constexpr int Common = 0, Good = 1; // the places of the stones in the list
    EXPECT_TRUE(IsShown(panel->_TR_BaseRect_CurStat));
    EXPECT_EQ(panel->_i32SelectMaterialItemIndex(), Jade);
    EXPECT_TRUE(IsShown(panel->_Materials[Good]->_Image_Blur)) << "there is none of the good ones";
    // A stone that the player lacks can still be chosen, and the refusal comes with the press on
    // the button.
    panel->ClickMaterial_Arr(Good);
    EXPECT_FALSE(IsOffered());
    panel->ClickEngrave();
    EXPECT_TRUE(HasToast("UI.Transform.EngraveError.Explain_NoHasItem"));

    // The lock is changed straight in the item's data. Choosing the stone again makes the panel
    // look at it anew, in both directions.
    jade->itemLock = ItemLock::Lock;
    panel->ClickMaterial_Arr(Common);
    EXPECT_FALSE(IsOffered()) << "it is locked";
    jade->itemLock = ItemLock::UnLock;
    panel->ClickMaterial_Arr(Common);
    Sent().Clear();
    ASSERT_TRUE(Tap(&panel->_Button_Engrave->Object()));
    EXPECT_EQ(Sent<CP_AVATAR_ENGRAVE>()._i32MaterialUnique, jade->unique);
}

TEST_F(OpenEngravingTest, AStoneGivesATransformItsLine) {
    Sent().Clear();
    ASSERT_TRUE(Tap(&panel->_Button_Engrave->Object()));
    panel->ClickEngrave(); // a second press must not ask again
    const auto request = Sent<CP_AVATAR_ENGRAVE>();
    EXPECT_EQ(request._i32AvatarIndex, Form);
    EXPECT_EQ(request._i32MaterialUnique, jade->unique);

    const auto& engravings = TextDataHolder::GetTextData_EngraveTransform().m_dicTextData_EngraveTransformInfo;
    SP_AVATAR_ENGRAVE answer;
    answer._i32AvatarIndex = Form;
    // The answer carries the row's index, not the stat, so the index is looked up by the stat that
    // the row gives. This keeps the test free of a fixed row number.
    for (const auto& [index, row] : engravings)
        if (row->_i32ItemDetailOption == ToInt(Item_Option::ITO_ADD_FINAL_DAMAGE)) answer._i32EngraveOption = index;
    Arrives(answer);
    EXPECT_EQ(Game().dicTransform_HoldData[Form]->_i32AwakeStep, 0) << "its awakening is another matter";
    // Lets the presentation of the new line run out. The panel is expected to be ready for another
    // stone afterwards.
    Pass(1.2, 0.1);
    EXPECT_EQ(panel->_TextArr_CurStat->_TextArr[1]->GetText(), "최종 대미지 증가");
    EXPECT_EQ(panel->_TextArr_CurStat->_TextArr[0]->GetText(), "+8%");
    EXPECT_EQ(panel->_e_State, Control_Transform_Engrave_e_State::Ready);
    window->Close();
    EXPECT_FALSE(IsShown(panel));
}

// Guardians and transforms have the same numbers, so the stone says which of them is engraved.
TEST_F(EngravingTest, GuardiansTakeStonesOfTheirOwn) {
    // Holding both under one number makes a mix-up visible: an engraving given to the wrong one
    // would change the transform's index, which has to stay 0 at the end.
    Hold(Form);
    HoldForm(Form);
    OwnSome(Jade, 2);
    // Jade is in the bag as well, so the panel has to pick the stone by what it engraves and not
    // by what is there.
    const auto stone = OwnSome(Stone, 2);
    const auto window = OpenGuardians();
    ASSERT_TRUE(Press(*window->Control_SuhoInfo_Combine, Form));
    ASSERT_TRUE(Tap(&window->Control_SuhoInfo_Combine->Button_Engrave->Object()));
    App::RunFrames(2);
    const auto panel = window->Object().GetComponentInChildren<SpiritEngrave>(true);
    ASSERT_TRUE(IsShown(panel));
    EXPECT_EQ(panel->_i32SelectMaterialItemIndex(), Stone);
    EXPECT_TRUE(IsShown(panel->_TR_BaseRect_CurStat));
    Sent().Clear();
    ASSERT_TRUE(Tap(&panel->_Button_Engrave->Object()));
    EXPECT_EQ(Sent<CP_AVATAR_ENGRAVE>()._i32MaterialUnique, stone->unique);
    SP_AVATAR_ENGRAVE answer;
    answer._i32AvatarIndex = Form;
    constexpr int OneMore = 25; // the row for guardians that gives "+1", in the table of engravings
    answer._i32EngraveOption = OneMore;
    Arrives(answer);
    Pass(1.2, 0.1);
    EXPECT_EQ(panel->_TextArr_CurStat->_TextArr[0]->GetText(), "+1");
    EXPECT_EQ(Game().dicTransform_HoldData[Form]->_i32EngraveIndex, 0);
}

TEST_F(EngravingTest, APlaceOffersTheStonesOfItsGroup) {
    using enum enum_SetToEngraveGroupType;
    auto& materials = TextDataHolder::GetTextData_EngraveTransform().m_dicTextData_EachGroup_List_Material;
    // Replaces the first group in the table itself with two stones. Their order counts, as the
    // first is what the slot falls back on.
    materials[1] = {Jade, GoodJade};
    const auto slot = Templates::Make<TransformEngrave_Material>("TransformEngrave_Material", canvas);
    // Returns the item that the slot shows after the change, or 0 when it shows none. The slot is
    // the same for each call, so a result can depend on the call before it.
    const auto shown = [&](enum_SetToEngraveGroupType mode, int group = 1) {
        slot->SetToEngraveGroup(group, mode);
        return slot->_ItemIcon->itemInfo ? slot->_ItemIcon->itemInfo->iItem_Index : 0;
    };
    EXPECT_EQ(shown(Auto), Jade) << "the player has neither";
    EXPECT_TRUE(IsShown(slot->_Image_Blur));
    const auto good = Own(GoodJade);
    // The slot keeps Jade because the group is the same, although the player now has the other
    // stone. The next mode also asks whether the shown stone is held, and since Jade isn't, it
    // moves on to GoodJade.
    EXPECT_EQ(shown(RemainSameItem_If_It_Same_GroupIndex), Jade);
    EXPECT_EQ(shown(RemainSameItem_If_It_Same_GroupIndex_And_HasItem), GoodJade);
    EXPECT_TRUE(IsShown(slot->_obj_SwitchItem));
    // Goes back to the first stone, held or not.
    EXPECT_EQ(shown(ToFirst), Jade);
    // A group without stones empties the slot and hides it.
    EXPECT_EQ(shown(Auto, 99), 0);
    EXPECT_FALSE(IsShown(slot));
}

TEST_F(EngravingTest, EngravingCanBeSwitchedOff) {
    HoldForm(Form);
    Hold(Dog);
    // The panel stands alone here, without its window.
    const auto panel = Templates::Make<SpiritEngrave>("Control_Sinsu_Engrave", canvas);
    panel->Open_TransformIndex(Dog);
    EXPECT_TRUE(IsShown(panel));
    panel->Open_TransformIndex(InNoTable);
    EXPECT_FALSE(IsShown(panel));
    // Dog opened the panel a moment ago, so the panel that stays hidden now can be put down to the
    // switch alone.
    TextDataHolder::GetTextData_Define().m_dicTextData_Define.Set("TransformEngrave", "0");
    panel->Open_TransformIndex(Dog);
    EXPECT_FALSE(IsShown(panel));
}
