// The window of transforms: its list, and which classes each transform is for.
#include "ui/growth/GuardiansFixture.h"

#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "protocol/Collections.h"
#include "protocol/Growth.h"
#include "protocol/Login.h"
#include "protocol/enums/Growth.h"
#include "protocol/enums/GrowthActions.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_TransformInfo.h"
#include "ui/growth/guardians/Control_AppearanceCon.h"
#include "ui/growth/guardians/Spirits.h"

namespace {
// Checks the window of transforms through its list, its buttons and the packets it sends. HoldForm
// gives the player transforms before OpenTransforms shows the window; Press then chooses a row,
// and the texts and buttons beside the list follow that choice. Other tests let the server speak
// while the window is open, when a transform ends or a look is put on, and expect the window to
// follow without a click.
class TransformWindowTest : public GuardiansFixture {};
using Listing = std::vector<int>;
} // namespace

TEST_F(TransformWindowTest, OwnLookStandsBehindTheHeldTransforms) {
    HoldForm(Wanderer, 2);
    HoldForm(Hwarang);
    HoldForm(Spirits::OwnLook);
    const auto window = OpenTransforms();
    Control_TransformInfo_Combine& info = *window->Control_TransformInfo_Combine;
    const Listing all = Listed(info);
    // Held transforms come first, then the own look, then those that the player lacks, of which
    // MaskDancer is the first. Only the head of the list is compared.
    EXPECT_EQ(Listing(all.begin(), all.begin() + 4), (Listing{Hwarang, Wanderer, Spirits::OwnLook, MaskDancer}));
    ASSERT_TRUE(Press(info, Spirits::OwnLook));
    EXPECT_FALSE(IsUsable(info.Button_Transform));
    EXPECT_EQ(info.Text_Eff->GetText(), GameMain::GetTranslationFile("UI.TRANSFORM.JOB_INMISIBLE_EFF"));
    info.ClickSubTab(TabOfGrade(4));
    EXPECT_EQ(Listed(info), (Listing{Inspector, Fairy, Reaper}));
    window->ClickMainTab(ToInt(TransformUITab::Synthesis));
    // Wanderer is the only one held twice. Hwarang and the own look, held once each, drop out.
    EXPECT_EQ(Listed(info), (Listing{Wanderer}));
}

TEST_F(TransformWindowTest, TellsWhoCanTransform) {
    HoldForm(Wanderer);
    const auto window = OpenTransforms();
    Control_TransformInfo_Combine& info = *window->Control_TransformInfo_Combine;
    // This refers to the entry of the table itself, so each new value in the loop is what the
    // window reads at the next press.
    int& jobs = TextDataHolder::GetTextData_TransformInfo().m_dicTextData_TransformInfo[Wanderer]->iTransform_Job;
    constexpr int SwordsMen = 0b001, Archers = 0b010, Magicians = 0b100, AllSeven = 0b111'1111;
    struct {
        // One bit for each class. SwordsMen | Magicians is 0b101 and includes the player's bit;
        // Archers | Magicians is 0b110 and lacks it, so both buttons are off.
        int Jobs;
        const char* Label;
        bool Fits; // whether a swordsman can take it
    } const cases[]{{Spirit::EveryJob, "모든 직업", true},
                    {SwordsMen | Magicians, "검객, 도사 전용", true},
                    {Archers | Magicians, "궁수, 도사 전용", false},
                    {AllSeven, "", true}}; // when all seven classes are named, the window needn't say it
    for (const auto& each : cases) {
        jobs = each.Jobs;
        ASSERT_TRUE(Press(info, Wanderer));
        EXPECT_EQ(info.Text_TargetJob->GetText(), each.Label);
        EXPECT_EQ(IsUsable(info.Button_Transform), each.Fits) << each.Label;
        EXPECT_EQ(IsUsable(info.Button_Engrave->GetComponent<Image>()), each.Fits) << each.Label;
    }
    // The last case left Wanderer usable, so this click gets through; it also closes the window.
    info.ClickTransform();
    const auto& request = SentAt<CP_SinSu_Summon>(0);
    EXPECT_EQ(request.iType, SpiritCall::TurnInto);
    EXPECT_EQ(request.iSinsuIndex, Wanderer);
    EXPECT_FALSE(IsShown(window));
}

TEST_F(TransformWindowTest, WhoTurnsBackWhenTheTimeIsUpCanTransformAgain) {
    HoldForm(Wanderer);
    me->transformInfo->iTransformID = Wanderer;
    const auto& info = *OpenTransforms()->Control_TransformInfo_Combine;
    // Without the mark at the start, its absence after the server's message would prove nothing.
    ASSERT_TRUE(IsShown(info.RowOf(Wanderer)->Image_Selected));
    SP_UI_TIME_SETTING over;
    over._i32Type = over.OfTransform;
    Arrives(over);
    EXPECT_FALSE(IsShown(info.RowOf(Wanderer)->Image_Selected));
    EXPECT_EQ(info.Text_BtnTransform->GetText(), "둔갑");
}

// A transform shows its own look, which can't be taken off like a worn one.
TEST_F(TransformWindowTest, OnlyAWornLookCanBeTakenOff) {
    HoldForm(Wanderer);
    me->transformInfo->iTransformID = Wanderer;
    Control_AppearanceCon& look = *OpenTransforms()->AppearanceCon;
    ASSERT_EQ(look.iSelectedSkinIdx, Wanderer);
    EXPECT_FALSE(IsShown(look.CurrentSkinBtn));
    // The button is hidden, so the handler is called directly and has to send nothing by itself.
    look.ClickDequipSkin();
    EXPECT_TRUE(Sent().Empty());
    SP_SKIN_EQUIP worn;
    worn.i32Type = ToInt(enum_AppearanceType::Transform);
    // The same number as the transform's own look. The window has to go by what the server says is
    // worn, not by comparing numbers.
    worn.i32Index = Wanderer;
    Arrives(worn);
    EXPECT_TRUE(IsShown(look.CurrentSkinBtn));
}

TEST_F(TransformWindowTest, ANoteTellsWhichDeedBringsATransform) {
    constexpr int Shaman = 302, GradeOfShaman = 3;
    Control_TransformInfo_Combine& info = *OpenTransforms()->Control_TransformInfo_Combine;
    info.ClickSubTab(TabOfGrade(GradeOfShaman));
    // The player doesn't hold this one, so the note has to show for transforms that are still to
    // be won.
    ASSERT_TRUE(Press(info, Shaman));
    EXPECT_TRUE(Contains(info.Text_Note->GetText(), "사냥 도감"));
}
