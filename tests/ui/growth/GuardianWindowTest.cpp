// The window of guardians: its list, the summoned guardian, and what the chosen one gives.
#include "ui/growth/GuardiansFixture.h"

#include "engine/TextTools.h"
#include "engine/template/Templates.h"
#include "engine/ui/Button.h"
#include "engine/ui/ShowPart.h"
#include "game/Settings.h"
#include "protocol/Growth.h"
#include "protocol/Login.h"
#include "protocol/enums/GrowthActions.h"
#include "tables/growth/TextData_SinSuInfo.h"
#include "ui/growth/ModelView.h"
#include "ui/growth/guardians/Control_AppearanceCon.h"
#include "ui/growth/guardians/SpiritIcon.h"
#include "ui/growth/guardians/Spirits.h"
#include "world/ModelSocket.h"
#include "world/Pet.h"

namespace {
// Works the guardian window as a player would, by pressing rows, tabs and buttons, and checks the
// list, the texts and the requests. Pressing a row chooses a guardian, and the buttons, the stats
// and the look follow that choice. What the player holds and who is summoned come from the shared
// records, so the tests change those directly or let a server answer do it.
class GuardianWindowTest : public GuardiansFixture {};
using Listing = std::vector<int>;
} // namespace

TEST_F(GuardianWindowTest, NamesAreWrapped) {
    // A line holds up to seven characters: "abc defgh" would have nine, so it breaks at the space,
    // and a word of ten is cut after its seventh. Characters count, not bytes: "천년 도깨비" has six
    // characters but sixteen bytes in UTF-8 and stays whole.
    const std::pair<const char*, const char*> cases[]{{"abc defgh ij", "abc\ndefgh\nij"},
                                                      {"abcdefghij", "abcdefg\nhij"},
                                                      {"단정학", "단정학"},
                                                      {"천년 도깨비", "천년 도깨비"},
                                                      {"", ""}};
    for (const auto& [name, wrapped] : cases) EXPECT_EQ(SpiritIcon::ProcessText(name), wrapped);
}

TEST_F(GuardianWindowTest, ListBeginsWithTheSummonedAndFollowsItsFilters) {
    Hold(Dog, 3);
    Hold(Crane);
    Hold(Phoenix);
    me->Arr_SummonSinSu[0].iSinSuID = Dog;
    const auto window = OpenGuardians();
    SpiritInfo& info = *window->Control_SuhoInfo_Combine;
    const Listing all = Listed(info);
    ASSERT_GE(all.size(), 5u);
    // The summoned Dog leads in spite of its grade. Then come the other held ones from the best
    // grade down, 502 before 301, and after them those the player lacks, beginning with 701 and
    // 603.
    EXPECT_EQ(Listing(all.begin(), all.begin() + 5), (Listing{Dog, Phoenix, Crane, FeastTiger, GoldenDragon}));
    EXPECT_EQ(info.ClickedListItemKey(), Dog);
    // One copy is the guardian itself, so three copies leave two to spare. A single copy leaves
    // the text empty.
    EXPECT_EQ(info.RowOf(Dog)->Text_Cnt->GetText(), "여분 2");
    EXPECT_EQ(info.RowOf(Crane)->Text_Cnt->GetText(), "");
    EXPECT_TRUE(IsShown(info.RowOf(BlueDragon)->Filter));

    ASSERT_TRUE(Tap(info.SubTab[TabOfGrade(5)]));
    // The held Phoenix comes first, then 503 before 501. With Dog gone from the list, the choice
    // moves to the first row.
    EXPECT_EQ(Listed(info), (Listing{Phoenix, Imugi, WhiteTiger}));
    EXPECT_EQ(info.ClickedListItemKey(), Phoenix) << "the summoned one is filtered out";
    info.ClickSubTab(SpiritInfo::AllTab);
    constexpr int Close = 1, FromAfar = 2; // ways to fight
    info.ClickFilter(Close);
    // The test is for "not from afar" and not for "close", because guardians that fight any way
    // have to pass this filter too.
    for (int index : Listed(info)) EXPECT_NE(Spirits::Guardians().Find(index)->Attack, FromAfar) << index;
    EXPECT_EQ(Listed(info)[0], Dog) << "it fights any way";

    ASSERT_TRUE(Tap(&window->Button_MainTab[ToInt(SuhoUITab::Synthesis)]->Object()));
    // Dog has three copies. Crane and Phoenix have one each, so they drop out of this list.
    EXPECT_EQ(Listed(info), (Listing{Dog})) << "only copies that can be spared are joined";
    window->ClickMainTab(ToInt(SuhoUITab::Scrap_Ready));
    EXPECT_EQ(window->MainTab, ToInt(SuhoUITab::Synthesis)) << "both have one tab";
}

TEST_F(GuardianWindowTest, SummonsTheChosenOneAndSendsItAway) {
    Hold(Dog);
    Hold(BlueDragon);
    auto window = OpenGuardians();
    auto& info = *window->Control_SuhoInfo_Combine;
    // Nobody is summoned yet, so the window begins with the better of the two held guardians.
    EXPECT_EQ(info.ClickedListItemKey(), BlueDragon);
    // A guardian that isn't held can still be chosen to be looked at, but its button for summoning
    // is dark.
    ASSERT_TRUE(Press(info, Tortoise));
    EXPECT_FALSE(IsUsable(info.Button_Summon)) << "the player doesn't have it";
    ASSERT_TRUE(Press(info, Dog));
    ASSERT_TRUE(Tap(&info.Button_Summon->Object()));
    EXPECT_FALSE(IsShown(window));
    ASSERT_GE(Sent().Count(), 1);
    const auto& request = SentAt<CP_SINSUSELECT>(0);
    EXPECT_EQ(request.i32Type, SpiritCall::Summon);
    EXPECT_EQ(request.i32SinsuIndex, Dog);

    Summoned(Dog);
    // Ends the request of the first summoning before the window is used again, so that it can't
    // stand in the way of the next one.
    Requests::EndAll(RequestEnd::Answered);
    window = OpenGuardians();
    EXPECT_EQ(window->Control_SuhoInfo_Combine->Text_BtnSummon->GetText(), "소환 해제");
    // The same button does the opposite once the chosen guardian is the summoned one.
    window->Control_SuhoInfo_Combine->ClickSummon();
    EXPECT_EQ(SentAt<CP_SINSUSELECT>(0).i32Type, SpiritCall::Release);
}

TEST_F(GuardianWindowTest, WhoLeavesWhenItsTimeIsUpCanBeSummonedAgain) {
    Hold(Dog);
    Summoned(Dog);
    const auto& info = *OpenGuardians()->Control_SuhoInfo_Combine;
    ASSERT_TRUE(IsShown(info.RowOf(Dog)->Image_Selected));
    SP_UI_TIME_SETTING over;
    // The packet carries just its type here. That must be enough to end the summoning, in the list
    // and on the button.
    over._i32Type = over.OfGuardian;
    Arrives(over);
    EXPECT_FALSE(IsShown(info.RowOf(Dog)->Image_Selected));
    EXPECT_EQ(info.Text_BtnSummon->GetText(), "소환");
}

TEST_F(GuardianWindowTest, AwakensTheChosenOneUntilItsLastStep) {
    Hold(Dog);
    Hold(BlueDragon);
    SpiritInfo& info = *OpenGuardians()->Control_SuhoInfo_Combine;
    ASSERT_TRUE(Press(info, Tortoise));
    EXPECT_FALSE(IsUsable(info.Button_Awaken)) << "the player doesn't have it";
    ASSERT_TRUE(Press(info, Dog));
    EXPECT_TRUE(IsUsable(info.Button_Awaken));
    // As when the list has moved, and the dog's row shows another guardian.
    info.RowOf(Dog)->DataKey = BlueDragon;
    // The step now equals the number of awakenings in the table, so no further one is left.
    Game().dicSinSu_HoldData[Dog]->_i32AwakeStep = Spirits::Guardians().Find(Dog)->Awakenings.Count();
    // The row's key is 602 by now. If the panel took the choice from the row, it would look at
    // BlueDragon, whose step is still 0, and leave the button usable.
    info.UpdateListItem(Dog);
    EXPECT_FALSE(IsUsable(info.Button_Awaken)) << "that was the last one";
}

TEST_F(GuardianWindowTest, StatsAreComparedWithTheOneInUse) {
    Hold(Dog, 1, 1);
    Hold(Magpie);
    me->Arr_SummonSinSu[0].iSinSuID = Dog;
    SpiritInfo& info = *OpenGuardians()->Control_SuhoInfo_Combine;
    info.SetStatText(Magpie);
    // The arrows are seen from Magpie, which isn't in use: ▲ marks what the player would gain by
    // changing from Dog, ▼ what he would lose.
    EXPECT_TRUE(Contains(info.Text_Eff->GetText(), "▲1") && Contains(info.Text_Eff->GetText(), "▼4"))
        << info.Text_Eff->GetText();
    // The part about awakening appears though Magpie's own step is 0, since leaving Dog would lose
    // what its awakening gives.
    EXPECT_TRUE(IsShown(info._AwakenEffCon)) << "the one in use has awakened";
    EXPECT_TRUE(Contains(info._Text_AwakenEff->GetText(), "▼"));
    EXPECT_FALSE(IsShown(info._SinsungEffCon));
    info.SetStatText(BlueDragon);
    EXPECT_FALSE(IsShown(info._AwakenEffCon)) << "the player doesn't have it";
    info.SetStatText(InNoTable);
    EXPECT_EQ(info.Text_Eff->GetText(), "없음");
}

TEST_F(GuardianWindowTest, SwitchHidesTheSummonedAndIsKeptWhenTheWindowCloses) {
    me->Arr_SummonSinSu[0].iSinSuID = Dog;
    // Setting the record alone puts nobody into the world, so the test adds the pet that the
    // switch has to remove.
    const auto seen = Templates::Make<Pet>("Tavrin_Pet");
    seen->_i32DataArr = 0;
    me->list_myPet.Add(seen);
    const auto window = OpenGuardians();
    // The check mark is a child that shows the state of the switch, so the press goes to its
    // parent.
    ASSERT_TRUE(Tap(window->_obj_SettingCheck->Parent()));
    EXPECT_TRUE(me->list_myPet.Empty());
    EXPECT_EQ(me->Arr_SummonSinSu[0].iSinSuID, Dog) << "it comes back with the switch";
    EXPECT_TRUE(IsShown(window->_obj_SettingCheck));
    EXPECT_EQ(Sent<CP_REDRAWLIST>().iType, ToInt(ConfirmType::Sinsu));
    // Closing sends the setting. It is one bit of a word, and the comparison below wants the whole
    // word, so no other bit of it may be set.
    window->Close();
    constexpr const Settings::Field& Hidden = Settings::Convenience_SuhoSetting;
    EXPECT_EQ(Sent<CP_Setting>().dwSettings[Hidden.Word], 1u << Hidden.First);
}

TEST_F(GuardianWindowTest, LookOfTheChosenOneIsWorn) {
    Hold(Dog);
    Hold(Haetae);
    constexpr int Skill = 1001; // the dog has this skill from its first awakening on
    // A reference into the table itself, not a copy. The row is changed before the window opens
    // and reads it.
    auto& row = *TextDataHolder::GetTextData_SinSuInfo().m_dicTextData_SinSuInfo[Dog];
    row.iSinSu_AwakeningSkillIndex = Skill;
    row.iSinSu_AwakeningSkillActivate = 1;
    const auto window = OpenGuardians();
    Control_AppearanceCon& look = *window->AppearanceCon;
    ASSERT_TRUE(Press(*window->Control_SuhoInfo_Combine, Dog));
    EXPECT_EQ(look.Raw_Texture->AppearanceModelSocket->_ModelName, row.strSinSu_Model[0]);
    // Dog is held at step 0 and the skill needs step 1, so the lock is shown.
    EXPECT_TRUE(IsShown(look._AwakenSkill_Lock));
    EXPECT_FALSE(IsShown(look.CurrentSkinBtn));
    // The click just asks the server. The name and the button for taking the look off change when
    // the answer arrives.
    look.ClickEquipSkin();
    const auto request = Sent<CP_SKIN_EQUIP>();
    EXPECT_EQ(request.i32Type, ToInt(enum_AppearanceType::Sinsu));
    EXPECT_EQ(request.i32Index, Dog);

    SP_SKIN_EQUIP answer;
    answer.i32Type = ToInt(enum_AppearanceType::Sinsu);
    answer.i32Index = Dog;
    Arrives(answer);
    EXPECT_EQ(look.Text_CurrentTransformSkinName->GetText(), "삽살개");
    EXPECT_TRUE(IsShown(look.CurrentSkinBtn));
    Game().dicSinSu_HoldData[Dog]->_i32AwakeStep = 1;
    // The record has to be raised first, because the lock is decided from the step that is stored
    // there.
    look.AwakenResult(Dog);
    EXPECT_FALSE(IsShown(look._AwakenSkill_Lock));
    Sent().Clear();
    look.ClickDequipSkin();
    // Taking a look off is the same request with index 0.
    EXPECT_EQ(Sent<CP_SKIN_EQUIP>().i32Index, 0);
    window->ClickMainTab(ToInt(SuhoUITab::Sujib));
    EXPECT_FALSE(IsShown(look.Raw_Texture->AppearanceModelSocket));
}

TEST_F(GuardianWindowTest, AnIconWithAnItemNamesNoGuardian) {
    constexpr int Scroll = 2053;
    const auto icon = Templates::Make<SuhoIcon>("SuhoIcon", &OpenGuardians()->Object());
    icon->SetIcon(Dog);
    EXPECT_EQ(icon->Guardian(), Dog);
    icon->SetAsItemIcon(Scroll);
    EXPECT_TRUE(IsShown(icon->Image_SinSu));
    // The icon must forget Dog when it shows an item, or a press on it could still be taken for
    // the guardian.
    EXPECT_EQ(icon->Guardian(), 0);
    icon->SetAsItemIcon(InNoTable);
    EXPECT_FALSE(IsShown(icon->Image_SinSu));
    EXPECT_EQ(icon->EState(), SuhoIcon_e_State::None);
}
