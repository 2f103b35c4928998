// The stats that stones add to guardians and transforms.
#include "ui/growth/GuardiansFixture.h"

#include "engine/ui/Button.h"
#include "handlers/NetworkProcess.h"
#include "protocol/Growth.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/GrowthActions.h"
#include "tables/TextData_Define.h"
#include "tables/growth/TextData_EngraveTransform.h"
#include "tables/items/TextData_EnchantAddInfo.h"
#include "ui/framework/widgets/TextArr.h"
#include "ui/growth/guardians/SpiritEngrave.h"
#include "ui/growth/guardians/TransformEngrave_Material.h"
#include "ui/growth/guardians/UICon_Confirm_Sinsung.h"
#include "ui/items/ItemIcon_New.h"

namespace {
constexpr int Stone = 3101, GoodStone = 3102, Jade = 3103, GoodJade = 3104;

using enum Item_Option;

constexpr int Guardian = 101, Form = 201;

uint32_t Line(Item_Option stat, int value) {
    return NatureDetail::Stat.Of(ToInt(stat)) | NatureDetail::Value.Of(value);
}

class DivineNatureTest : public GuardiansFixture {
protected:
    void SetUp() override {
        GuardiansFixture::SetUp();
        Game().money = 1000;
        Game().rubies = 0;
        // Connects the table's rows with their stones.
        TextDataHolder::GetTextData_EngraveTransform().AfterReadTextdata();
    }
    Ref<UICon_Confirm_Sinsung> OpenNature(enum_SinsungType type, int index) {
        manager->ConfirmWin_Sinsung(type, index);
        App::RunFrames(4);
        Requests::EndAll(RequestEnd::Answered);
        Sent().Clear();
        return manager->Find<UICon_Confirm_Sinsung>(enum_UICon::UICon_Confirm_Sinsung);
    }
    static void Answer(std::initializer_list<uint32_t> lines, int type, int index) {
        SP_SinSung_Buyeo answer;
        answer.iType = type;
        answer.iSinsuIndex = index;
        std::copy(lines.begin(), lines.end(), answer.dwSinsungInfo.begin());
        Arrives(answer);
        App::RunFrames(2);
    }
};
} // namespace

TEST_F(DivineNatureTest, GradesAreEvenPartsOfTheRange) {
    for (const auto& [value, grade] : {std::pair(10, 1), {24, 1}, {25, 2}, {40, 3}, {99, 6}, {100, 6}, {5, 1}})
        EXPECT_EQ(UICon_Confirm_Sinsung::FindGrade({.iMin = 10, .iMax = 100, .iMinGrade = 1, .iMaxGrade = 6}, value),
                  grade)
            << value;
    EXPECT_EQ(UICon_Confirm_Sinsung::FindGrade({.iMin = 1, .iMax = 2, .iMaxGrade = 3}, 2), 2)
        << "fewer values than grades";
}

TEST_F(DivineNatureTest, AStoneRollsLinesForAGuardian) {
    Hold(Guardian);
    const auto good = Own(GoodStone, 0, 9);
    good->itemLock = ItemLock::Lock;
    const auto stone = Own(Stone, 0, 9);
    const auto window = OpenNature(enum_SinsungType::Sinsu, Guardian);
    EXPECT_TRUE(IsShown(window->_Obj_NonSinsung));
    EXPECT_EQ(window->SinsungItemUnique, stone->unique) << "the other is locked";
    EXPECT_EQ(window->Text_Cost->GetText(), "50");
    EXPECT_FALSE(IsUsable(window->_Button_Keep));
    ASSERT_TRUE(Tap(&window->_Button_Enchant->Object()));
    const auto request = Sent<CP_SinSung_Buyeo>();
    EXPECT_EQ(request.iType, NatureRoll::Guardian);
    EXPECT_EQ(request.iSinsuIndex, Guardian);
    EXPECT_EQ(request.iLockBit, 0);
    EXPECT_EQ(request.u64ItemUnique, stone->unique);

    Answer({Line(ITO_MELEE_ATTACK, 3), Line(ITO_ADD_FINAL_DAMAGE, 15), Line(ITO_RANGED_ATTACK, 4),
            Line(ITO_ADD_FINAL_DAMAGE, 1)},
           NatureRoll::Guardian, Guardian);
    const auto& lines = window->SinSung_Stat_Before;
    EXPECT_EQ(lines[1]->_Text_StatValue->GetText(), "+15%");
    EXPECT_EQ(lines[1]->GetGrade(), 6);
    const Dictionary<int, int>& nature = Game().dicSinSu_HoldData[Guardian]->dic_SinSungStat;
    EXPECT_EQ(nature.Keys(),
              (List<int>{ToInt(ITO_MELEE_ATTACK), ToInt(ITO_ADD_FINAL_DAMAGE), ToInt(ITO_RANGED_ATTACK)}));
    EXPECT_EQ(nature.Get(ToInt(ITO_ADD_FINAL_DAMAGE)), 15) << "the first counts";
    EXPECT_FALSE(IsShown(window->_Obj_NonSinsung));

    ASSERT_TRUE(Tap(&window->_Button_Enchant->Object()));
    EXPECT_TRUE(Sent().Empty()) << "it asks first: the good line would be lost";
}

TEST_F(DivineNatureTest, LockedLinesStay) {
    Hold(Guardian);
    Own(Stone, 0, 9);
    const auto window = OpenNature(enum_SinsungType::Sinsu, Guardian);
    Answer({Line(ITO_MELEE_ATTACK, 3), Line(ITO_ADD_FINAL_DAMAGE, 15), Line(ITO_RANGED_ATTACK, 4)},
           NatureRoll::Guardian, Guardian);
    const auto& lines = window->SinSung_Stat_Before;
    for (int place : {1, 2}) ASSERT_TRUE(Tap(&lines[place]->_Image_Lock->Object()));
    EXPECT_TRUE(window->Text_ConsumeCount->GetText().ends_with("3"));
    ASSERT_TRUE(Tap(&lines[0]->_Image_Lock->Object()));
    EXPECT_TRUE(HasToast("UI.SINSUNG.LOCK_MAX_ERROR"));
    window->ClickSinSungEnchant();
    EXPECT_EQ(Sent<CP_SinSung_Buyeo>().iLockBit, 0b110);
    Answer({Line(ITO_ADD_FINAL_DAMAGE, 15), Line(ITO_RANGED_ATTACK, 4), Line(ITO_MELEE_DEF, 1)}, NatureRoll::Guardian,
           Guardian);
    EXPECT_TRUE(lines[0]->_bLock && lines[1]->_bLock && !lines[2]->_bLock) << "the locked ones stand first now";
    EXPECT_FALSE(IsShown(lines[3]));

    // The player keeps the old lines. There is only one, where two had been locked.
    SP_Apply_SinSung_Buyeo old;
    old.iConfirm = RollAnswer::Keep;
    old.iType = NatureRoll::Guardian;
    old.iSinsuIndex = Guardian;
    old.dwSinsungInfo[0] = Line(ITO_MELEE_ATTACK, 2);
    Arrives(old);
    window->ClickSinSungEnchant();
    EXPECT_EQ(Sent<CP_SinSung_Buyeo>().iLockBit, 0b1) << "there is nothing to keep in the other";
}

TEST_F(DivineNatureTest, ARollWaitsForADecision) {
    Hold(Guardian);
    Own(Stone, 0, 9);
    auto window = OpenNature(enum_SinsungType::Sinsu, Guardian);
    for (int value : {2, 1}) Answer({Line(ITO_MELEE_ATTACK, value)}, NatureRoll::Guardian, Guardian);
    window->Close();
    window = OpenNature(enum_SinsungType::Sinsu, Guardian);
    EXPECT_TRUE(IsUsable(window->_Button_Keep));
    SP_Apply_SinSung_Buyeo decision;
    decision.iConfirm = RollAnswer::Leave;
    Arrives(decision);
    EXPECT_FALSE(IsShown(window));
}

TEST_F(DivineNatureTest, TransformsTakeTheirOwnStones) {
    HoldForm(Form);
    Own(Stone, 0, 9);
    auto window = OpenNature(enum_SinsungType::Transform, Form);
    EXPECT_EQ(window->SinsungItemUnique, 0u);
    EXPECT_EQ(window->_ListItem_SinsungItem->DataKey, Jade) << "is what it takes";
    EXPECT_EQ(window->Text_Cost->GetText(), "50");
    EXPECT_EQ(window->_Button_Enchant->SpriteName(), "UI_Btn1");
    window->ClickLock(*window->SinSung_Stat_Before[0]);
    EXPECT_TRUE(HasToast("UI.SINSUNG.LOCK_UNIQUE_ERROR"));
    Own(Jade);
    window = OpenNature(enum_SinsungType::Transform, Form);
    window->ClickSinSungEnchant();
    EXPECT_EQ(Sent<CP_SinSung_Buyeo>().iType, NatureRoll::Transform);
}

TEST_F(DivineNatureTest, TransformsThatThePlayerLacksHaveNoWindow) {
    HoldForm(Form);
    EXPECT_TRUE(IsShown(OpenNature(enum_SinsungType::Transform, Form)));
    EXPECT_FALSE(IsShown(OpenNature(enum_SinsungType::Transform, Form + 1)));
}

// The server may name the kind by either of two numbers.
TEST_F(DivineNatureTest, TransformsGetTheirStatsWithoutAWindow) {
    HoldForm(Form);
    int value = 0;
    for (const int type : {int{SpiritKind::Transform}, int{NatureRoll::Transform}}) {
        Answer({Line(ITO_MELEE_ATTACK, ++value)}, type, Form);
        EXPECT_EQ(Game().dicTransform_HoldData[Form]->dic_SinSungStat.Get(ToInt(ITO_MELEE_ATTACK)), value);
    }
}

// The panel that engraves a transform, in the window of transforms.
class EngravingTest : public DivineNatureTest {
protected:
    void SetUp() override {
        DivineNatureTest::SetUp();
        HoldForm(Form);
        jade = Own(Jade, 0, 2);
        window = OpenTransforms();
        ASSERT_TRUE(Press(*window->Control_TransformInfo_Combine, Form));
        window->Control_TransformInfo_Combine->ClickEngrave();
        App::RunFrames(2);
        panel = window->Object().GetComponentInChildren<SpiritEngrave>(true);
        ASSERT_TRUE(IsShown(panel));
    }
    bool IsOffered() const { return panel->_Button_Engrave->GetComponent<Image>()->SpriteName() == "UI_Btn2"; }

    std::shared_ptr<ItemLiveData_New> jade;
    Ref<UICon_Transform> window;
    Ref<SpiritEngrave> panel;
};

TEST_F(EngravingTest, MissingAndLockedStonesAreRefused) {
    constexpr int Common = 0, Good = 1; // the places of the stones in the list
    EXPECT_TRUE(IsShown(panel->_TR_BaseRect_CurStat));
    EXPECT_EQ(panel->_i32SelectMaterialItemIndex(), Jade);
    EXPECT_TRUE(IsShown(panel->_Materials[Good]->_Image_Blur)) << "there is none of the good ones";
    panel->ClickMaterial_Arr(Good);
    EXPECT_FALSE(IsOffered());
    panel->ClickEngrave();
    EXPECT_TRUE(HasToast("UI.Transform.EngraveError.Explain_NoHasItem"));

    jade->itemLock = ItemLock::Lock;
    panel->ClickMaterial_Arr(Common);
    EXPECT_FALSE(IsOffered()) << "it is locked";
    jade->itemLock = ItemLock::UnLock;
    panel->ClickMaterial_Arr(Common);
    Sent().Clear();
    ASSERT_TRUE(Tap(&panel->_Button_Engrave->Object()));
    EXPECT_EQ(Sent<CP_AVATAR_ENGRAVE>()._i32MaterialUnique, jade->unique);
}

TEST_F(EngravingTest, AStoneGivesATransformItsLine) {
    Sent().Clear();
    ASSERT_TRUE(Tap(&panel->_Button_Engrave->Object()));
    panel->ClickEngrave(); // a second press must not ask again
    const auto request = Sent<CP_AVATAR_ENGRAVE>();
    EXPECT_EQ(request._i32AvatarIndex, Form);
    EXPECT_EQ(request._i32MaterialUnique, jade->unique);

    const auto& engravings = TextDataHolder::GetTextData_EngraveTransform().m_dicTextData_EngraveTransformInfo;
    SP_AVATAR_ENGRAVE answer;
    answer._i32AvatarIndex = Form;
    for (const auto& [index, row] : engravings)
        if (row->_i32ItemDetailOption == ToInt(ITO_ADD_FINAL_DAMAGE)) answer._i32EngraveOption = index;
    Arrives(answer);
    EXPECT_EQ(Game().dicTransform_HoldData[Form]->_i32AwakeStep, 0) << "its awakening is another matter";
    for (int i = 0; i < 12; ++i) App::RunFrame(0.1);
    EXPECT_EQ(panel->_TextArr_CurStat->_TextArr[1]->GetText(), "최종 대미지 증가");
    EXPECT_EQ(panel->_TextArr_CurStat->_TextArr[0]->GetText(), "+8%");
    EXPECT_EQ(panel->_e_State, Control_Transform_Engrave_e_State::Ready);
    window->Close();
    EXPECT_FALSE(IsShown(panel));
}

// Guardians and transforms have the same numbers, so the stone says which of them is engraved.
TEST_F(DivineNatureTest, GuardiansTakeStonesOfTheirOwn) {
    Hold(Form);
    HoldForm(Form);
    Own(Jade, 0, 2);
    const auto stone = Own(Stone, 0, 2);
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
    for (int i = 0; i < 12; ++i) App::RunFrame(0.1);
    EXPECT_EQ(panel->_TextArr_CurStat->_TextArr[0]->GetText(), "+1");
    EXPECT_EQ(Game().dicTransform_HoldData[Form]->_i32EngraveIndex, 0);
}

TEST_F(DivineNatureTest, APlaceOffersTheStonesOfItsGroup) {
    using enum enum_SetToEngraveGroupType;
    auto& materials = TextDataHolder::GetTextData_EngraveTransform().m_dicTextData_EachGroup_List_Material;
    materials[1] = {Jade, GoodJade};
    const auto slot = Templates::Make<TransformEngrave_Material>("TransformEngrave_Material", canvas);
    const auto shown = [&](enum_SetToEngraveGroupType mode, int group = 1) {
        slot->SetToEngraveGroup(group, mode);
        return slot->_ItemIcon->itemInfo ? slot->_ItemIcon->itemInfo->iItem_Index : 0;
    };
    EXPECT_EQ(shown(Auto), Jade) << "the player has neither";
    EXPECT_TRUE(IsShown(slot->_Image_Blur));
    const auto good = Own(GoodJade);
    EXPECT_EQ(shown(RemainSameItem_If_It_Same_GroupIndex), Jade);
    EXPECT_EQ(shown(RemainSameItem_If_It_Same_GroupIndex_And_HasItem), GoodJade);
    EXPECT_TRUE(IsShown(slot->_obj_SwitchItem));
    EXPECT_EQ(shown(ToFirst), Jade);
    EXPECT_EQ(shown(Auto, 99), 0);
    EXPECT_FALSE(IsShown(slot));
}

TEST_F(DivineNatureTest, EngravingCanBeSwitchedOff) {
    HoldForm(Form);
    Hold(Guardian);
    // The panel stands alone here, without its window.
    const auto panel = Templates::Make<SpiritEngrave>("Control_Sinsu_Engrave", canvas);
    panel->Open_TransformIndex(Guardian);
    EXPECT_TRUE(IsShown(panel));
    panel->Open_TransformIndex(InNoTable);
    EXPECT_FALSE(IsShown(panel));
    TextDataHolder::GetTextData_Define().m_dicTextData_Define.Set("TransformEngrave", "0");
    panel->Open_TransformIndex(Guardian);
    EXPECT_FALSE(IsShown(panel));
}
