// The wizard that changes the class: what it offers, what it costs, and what it asks the server for.
#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Toggle.h"
#include "game/records/Growth.h"
#include "game/records/Skills.h"
#include "protocol/Growth.h"
#include "tables/books/TextData_ItemDogam.h"
#include "tables/combat/TextData_ChangeJobInfo.h"
#include "tables/items/TextData_Emblem.h"
#include "tables/items/TextData_ItemCreationInfo.h"
#include "ui/character/UICon_JobChange.h"
#include "ui/character/jobchange/JobChangeCon_Equip.h"
#include "ui/character/jobchange/JobChangeCon_FinalConfirm.h"
#include "ui/character/jobchange/JobChangeCon_Held.h"
#include "ui/character/jobchange/JobChangeCon_ItemDogam.h"
#include "ui/character/jobchange/JobChangeCon_ItemSujib.h"
#include "ui/character/jobchange/JobChangeCon_JobSelect.h"
#include "ui/character/jobchange/JobChangeCon_Skill.h"
#include "ui/character/jobchange/UICon_Confirm_JobChange_OptionTrade.h"
#include "ui/growth/guardians/SpiritRows.h"
#include "ui/items/ItemIcon_New.h"

using enum Item_Option;
using enum PCJob;

namespace {
constexpr int Token = 3007;              // pays for the change
constexpr int Jacket = 1101, Bow = 1021; // for everybody, and for archers
constexpr int Fan = 1032, Gun = 1072;    // of the second rank, as the sword

class JobChangeTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        DataHolder& data = DataHolder::Instance();
        data.BundleSinsu = data.BundleTransform = data.BundleMapae = data.BundleUIAtlas;
        PackWriter figures;
        figures.Add("*", ObjectTemplate::PackType, "Skeleton fill=0");
        data.AssetBundle_Prefab_Spine = ContentPack::OpenBytes(figures.Bytes());
        Game().bsystemmsg = true;
    }
    void TearDown() override {
        DataHolder& data = DataHolder::Instance();
        data.AssetBundle_Prefab_Spine = nullptr;
        data.BundleSinsu = data.BundleTransform = data.BundleMapae = nullptr;
        ItemsFixture::TearDown();
    }
    // Opens the wizard and goes on from the card of a class.
    void Begin(PCJob from, PCJob to) {
        me->_Job = JOB_TYPE{ToInt(from)};
        window = Open<UICon_JobChange>(enum_UICon::UICon_JobChange);
        ASSERT_TRUE(window);
        window->Open(77);
        App::RunFrames(4);
        auto& cards = *Stage<JobChangeCon_JobSelect>();
        const int card = cards.jobList.IndexOf(to);
        ASSERT_TRUE(Tap(&cards.ListItems_JobSelect[card]->Object()));
        ASSERT_TRUE(Tap(cards.ListItems_JobSelect[card]->Button_NextStage));
    }
    template <typename T>
    Ref<T> Stage() {
        return window->Object().GetComponentInChildren<T>(true);
    }
    template <typename T>
    Ref<T> GoTo() {
        while (!Stage<T>()->Object().ActiveSelf()) {
            const int before = window->curMaintab;
            Press("다음 단계");
            if (window->curMaintab == before) break;
        }
        return Stage<T>();
    }
    // The topmost label with that text.
    bool Press(const std::string& label) {
        const auto labels = window->Object().GetComponentsInChildren<Text>(false);
        for (int i = labels.Count() - 1; i >= 0; --i)
            if (labels[i]->GetText() == label) return Tap(labels[i]->Object().Parent());
        return false;
    }
    void OpenSubTab(int tab) {
        window->OnSubTabClick(tab);
        App::RunFrames(2);
    }
    template <typename Row>
    static int Shown(const List<Ref<Row>>& rows) {
        return static_cast<int>(
            std::count_if(rows.begin(), rows.end(), [](const Ref<Row>& row) { return IsShown(row); }));
    }
    void GiveOption(ItemLiveData_New& item, int place, Item_Option option) {
        const auto& row = Row(item.index);
        for (const auto& [key, effect] : TextDataHolder::GetTextData_ItemCreationInfo().dicTextData_ItemCreationInfo)
            if (effect->iType == row.iItem_DetailType && effect->iRank == row.iItem_ItemRank &&
                effect->iOption == ToInt(option))
                item._Array_UniqueEffect[place] = key;
        ASSERT_NE(item._Array_UniqueEffect[place], 0);
    }
    static void Register(std::initializer_list<int> entries) {
        auto& registered = TextDataHolder::GetTextData_ItemDogam().dic_AttainDogam;
        for (int entry : entries) registered.Set(entry, true);
    }
    static void Hold(int guardian, int step = 0) {
        const auto held = std::make_shared<SinSuData>();
        held->iSinSu_Index = guardian;
        held->iSinSu_Cnt = 3;
        held->_i32AwakeStep = step;
        Game().dicSinSu_HoldData.Set(guardian, held);
    }
    CP_CHANGE_JOB Request() {
        CP_CHANGE_JOB packet;
        for (const Ref<JobChangeCon>& stage : window->jobChangeCons) stage->ModifyPacket(packet);
        return packet;
    }
    Ref<UICon_JobChange> window;
};
} // namespace

TEST_F(JobChangeTest, OptionsBelongToClasses) {
    struct Case {
        PCJob From, To;
        Item_Option Option;
        bool IsLost;
        Item_Option Becomes;
    };
    const Case cases[]{{Magician, Fighter, ITO_SORCERY_SKILL_DAMAGE, true, ITO_MELEE_SKILL_DAMAGE},
                       {Magician, Fighter, ITO_ADD_MP, true, ITO_None},
                       {Magician, Fighter, ITO_ADD_HP, false, ITO_None},
                       {Magician, Monk, ITO_SORCERY_ATTACK, false, ITO_None},
                       {Archer, Gunner, ITO_ADD_HP, false, ITO_None},
                       {SwordsMan, Archer, ITO_MELEE_ATTACK, true, ITO_RANGED_ATTACK},
                       {SwordsMan, Archer, ITO_RANGED_ATTACK, false, ITO_None},
                       {SwordsMan, Archer, ITO_MELEE_DEF, false, ITO_None}};
    Begin(SwordsMan, Archer);
    for (const Case& each : cases) {
        window->MyJob = each.From;
        window->TargetJob = each.To;
        int changed = 0;
        window->IsChangableMyAtkOption(ToInt(each.Option), &changed);
        EXPECT_EQ(window->IsChangableMyOption(ToInt(each.Option)), each.IsLost) << ToInt(each.Option);
        EXPECT_EQ(changed, ToInt(each.Becomes));
    }
}

TEST_F(JobChangeTest, OtherClassesAreOffered) {
    Begin(Monk, Gunner);
    const auto cards = Stage<JobChangeCon_JobSelect>();
    EXPECT_EQ(cards->jobList, (List<PCJob>{SwordsMan, Archer, Magician, Doctor, Fighter, Gunner}));
    EXPECT_EQ(window->TargetJob, Gunner);
    EXPECT_TRUE(IsShown(window->CheckImages_MainTab[0]));
    ASSERT_TRUE(Press("이전 단계"));
    EXPECT_FALSE(IsShown(window->CheckImages_MainTab[0]));
    const auto& first = cards->ListItems_JobSelect[0];
    EXPECT_TRUE(Tap(&first->Object()));
    EXPECT_TRUE(IsShown(first->Button_NextStage));
    EXPECT_TRUE(Tap(&first->Object())); // once more puts it back
    EXPECT_FALSE(IsShown(first->Button_NextStage));
}

TEST_F(JobChangeTest, EquipmentTurnsIntoThatOfTheNewClass) {
    const auto sword = Own(Sword);
    Own(WoodenSword);
    Own(Jacket);
    Own(Bow);
    Own(Token, 0, 3);
    GiveOption(*sword, 0, ITO_MELEE_ATTACK);
    GiveOption(*sword, 1, ITO_ADD_HP);
    GiveOption(*sword, 2, ITO_CRITICAL_PERSENT);
    Begin(SwordsMan, Magician);
    const auto stage = GoTo<JobChangeCon_Equip>();
    ASSERT_EQ(Shown(stage->LeftListItems), 2);
    EXPECT_EQ(Shown(stage->CenterListItems), 0);
    EXPECT_FALSE(stage->LeavesWeapon());

    // The life option is up to the player; the others aren't.
    ASSERT_TRUE(Tap(stage->LeftListItems[0]->uniqueEffectButton));
    const auto options = stage->UICon_OptionTrade;
    EXPECT_FALSE(IsShown(options->exchangeCost->Object().Parent()));
    options->OnClickListItem(0);
    options->OnClickListItem(2);
    EXPECT_FALSE(IsShown(options->exchangeCost->Object().Parent()));
    EXPECT_FALSE(IsShown(options->Image_BG[2]));
    ASSERT_TRUE(Tap(&options->Image_BG[1]->Object()));
    EXPECT_EQ(options->exchangeCost->Text_Value->GetText(), "3 / 1");
    ASSERT_TRUE(Press("확인"));
    ASSERT_TRUE(Tap(&stage->LeftListItems[0]->Object()));
    EXPECT_EQ(Shown(stage->LeftListItems), 1);
    EXPECT_TRUE(stage->LeavesWeapon());
    EXPECT_NE(stage->CenterListItems[0]->itemName->GetText().find("쇠살 부채"), std::string::npos);
    EXPECT_EQ(window->exchangeCost->Text_Value->GetText(), "3 / 3") << "two for the sword, one for its option";

    const stChangeItem record = Request()._stItemList[0];
    EXPECT_EQ(record._i64OriginUnique, static_cast<int64_t>(sword->unique));
    EXPECT_EQ(record._i32ChangeIndex, Fan);
    const int changed[]{ToInt(ITO_SORCERY_ATTACK), ToInt(ITO_ADD_MP), ToInt(ITO_CRITICAL_PERSENT)};
    for (int i = 0; i < 3; ++i) EXPECT_EQ(record._i32ChangeIdentifyList[i], changed[i]);
    EXPECT_EQ(record._i32OriginIdentifyList[1], ToInt(ITO_ADD_HP));

    // Another press puts it back.
    ASSERT_TRUE(Tap(&stage->CenterListItems[0]->Object()));
    EXPECT_EQ(Shown(stage->LeftListItems), 2);
    EXPECT_EQ(Request()._stItemList[0]._i64OriginUnique, 0);
}

// A single thing without a like would keep its owner from changing the class.
TEST_F(JobChangeTest, ThingsWithAnyEffectFitEachClass) {
    constexpr int Classes = 7;
    const TextData_ItemCreationInfo& effects = TextDataHolder::GetTextData_ItemCreationInfo();
    Begin(SwordsMan, Archer);
    const auto check = [&](int before, int after) {
        for (uint32_t number = 1; const auto* effect = effects.GetData(before, number); ++number) {
            const auto item = std::make_shared<ItemLiveData_New>();
            item->index = before;
            item->_Array_UniqueEffect[0] = effect->iTransIndex;
            const EquipData data(item, after, window);
            const int changed = data.changedLiveData->_Array_UniqueEffect[0];
            if (data.uniqueEffectStates[0] != UniqueEffectChangeState::Auto) continue;
            const auto* shown = effects.GetData(after, static_cast<uint32_t>(changed % 1000));
            EXPECT_TRUE(shown && shown->iTransIndex == changed) << before << " as " << after << ": " << changed;
        }
    };
    const auto& table = TextDataHolder::GetTextData_ChangeJobInfo();
    for (const _TextData_ChangeJob* row : table.m_Type_ChangeJobList[_TextData_ChangeJob::Equipment])
        for (int pair = 0; pair < Classes * Classes; ++pair) {
            window->MyJob = PCJob{pair / Classes + 1};
            window->TargetJob = PCJob{pair % Classes + 1};
            const int before = row->CounterpartFor(window->MyJob), after = row->CounterpartFor(window->TargetJob);
            EXPECT_NO_THROW(check(before, after)) << before << " as " << after;
        }
}

TEST_F(JobChangeTest, ShieldsAndEmblemsFollowTheClass) {
    // Two swords serve as shields.
    constexpr int Shield = 10, OfGunners = 25;
    Row(Sword).iItem_DetailType = Row(Gun).iItem_DetailType = Shield;
    TextData_ItemCreationInfo& effects = TextDataHolder::GetTextData_ItemCreationInfo();
    effects.ReadTextData_New("1\t10\t2\t3\t1\t5\t0\t0\n2\t25\t2\t2\t21\t5\t0\t0\n3\t25\t2\t3\t21\t9\t0\t0");
    _TextData_ChangeJob row;
    row.ChangeList = {1, 21, 41, 41, 41, 1, 21};
    TextDataHolder::GetTextData_ChangeJobInfo().m_Type_ChangeJobList[_TextData_ChangeJob::Shields] = {&row};
    const auto item = Own(Sword);
    item->_Array_UniqueEffect[0] = effects.GetKey(Shield, 2, 3);
    item->_ItemInfo_New.iIndex = Sword;
    item->_ItemInfo_New.dwDetail = 1u | 1u << 10 | 2u << 13; // a tiger of the second rank with its first option

    Begin(SwordsMan, Gunner);
    const auto stage = GoTo<JobChangeCon_Equip>();
    ASSERT_EQ(stage->choices.Count(), 1);
    const ItemLiveData_New& changed = *stage->choices[0]->changedLiveData;
    EXPECT_EQ(changed._Array_UniqueEffect[0], effects.GetKey(OfGunners, 2, 3)) << "the same place, whatever its value";
    EXPECT_EQ(changed._ItemInfo_New.GetOptionInfo(0)->iMainOption, ToInt(ITO_RANGED_ATTACK));
    EXPECT_EQ(item->_ItemInfo_New.GetOptionInfo(0)->iMainOption, ToInt(ITO_MELEE_ATTACK));
    TextDataHolder::GetTextData_ChangeJobInfo().m_Type_ChangeJobList[_TextData_ChangeJob::Shields].Clear();
}

TEST_F(JobChangeTest, BookEntriesAreTakenOnce) {
    // Weapons of the first rank: all counterparts but one are registered.
    Register({13, 19, 22, 25, 28, 40, 14});
    Begin(SwordsMan, Archer);
    const auto stage = GoTo<JobChangeCon_ItemDogam>();
    ASSERT_EQ(Shown(stage->LeftListItems), 2) << "two swords; what others use doesn't matter";
    ASSERT_TRUE(Tap(&stage->LeftListItems[0]->Object()));
    EXPECT_EQ(stage->CenterListItems[0]->trade->CurChange(), 16);
    EXPECT_FALSE(IsShown(stage->CenterListItems[0]->Obj_Change)) << "there is no other";

    // The claw is an entry of its own tab and wants the same bow.
    OpenSubTab(5);
    ASSERT_EQ(Shown(stage->LeftListItems), 1);
    EXPECT_TRUE(IsShown(stage->LeftListItems[0]->Obj_Filter));
    ASSERT_TRUE(Tap(&stage->LeftListItems[0]->Object()));
    EXPECT_TRUE(HasToast("ListItem_JobChange_ItemDogam.OnClickCheck.64.60"));
    EXPECT_EQ(Shown(stage->CenterListItems), 1);

    const CP_CHANGE_JOB request = Request();
    EXPECT_EQ(request._dwDogamList[0], 1 << 13);
    EXPECT_EQ(request._dwChangeDogamList[0], 1 << 16);
}

TEST_F(JobChangeTest, ThePlayerPicksWhatTakesThePlace) {
    Register({16, 17});
    Begin(Archer, Magician);
    const auto stage = GoTo<JobChangeCon_ItemDogam>();
    OpenSubTab(1);
    ASSERT_TRUE(Tap(&stage->LeftListItems[0]->Object()));
    const auto row = stage->CenterListItems[0];
    EXPECT_EQ(row->trade->CurChange(), 19);
    ASSERT_TRUE(Tap(row->Obj_Change));
    const auto picker = stage->confirmDogamList;
    manager->RunAction("EscapeController");
    EXPECT_FALSE(IsShown(picker));
    EXPECT_TRUE(IsShown(window)) << "the back key closes the picker only";
    ASSERT_TRUE(Tap(row->Obj_Change));
    ASSERT_TRUE(Tap(&picker->Button_Confirm->Object()));
    EXPECT_TRUE(IsShown(picker)) << "nothing is picked yet";
    const auto offered = picker->ListCon->GetComponentsInChildren<ListItem_JobChange_Trade>(false);
    ASSERT_EQ(offered.Count(), 3);
    ASSERT_TRUE(Tap(&offered[1]->Object()));
    ASSERT_TRUE(Tap(&picker->Button_Confirm->Object()));
    EXPECT_FALSE(IsShown(picker));
    EXPECT_EQ(row->trade->CurChange(), 22);
    EXPECT_EQ(window->totalCostItemValue, 1);
}

TEST_F(JobChangeTest, CompleteSetsAreSwapped) {
    Game().listSuJibAttain = {1, 7}; // life, and attacks for everybody
    Begin(Fighter, Doctor);
    const auto stage = GoTo<JobChangeCon_ItemSujib>();
    ASSERT_EQ(stage->choices.Count(), 1);
    OpenSubTab(5);
    ASSERT_TRUE(Tap(&stage->LeftListItems[0]->Object()));
    const CP_CHANGE_JOB request = Request();
    EXPECT_EQ(request._dwSujibList[0], 0b1111);
    EXPECT_EQ(request._dwChangeSujibList[0], 0b1'1100'0000) << "the three places of the other set";
}

TEST_F(JobChangeTest, DevelopersSeeNumbers) {
    List<int> items;
    const auto note = [&](const Ref<ItemIcon_New>&, int item) { items.Add(item); };
    const auto entry = Templates::Make<ListItem_JobChange_ItemDogam>("ListItem_JobChange_ItemDogam", canvas);
    entry->InitByDebug(13, note);
    EXPECT_EQ(entry->Text_Name->GetText().substr(0, 5), "[13]\n");
    const auto set = Templates::Make<ListItem_JobChange_ItemSujib>("ListItem_JobChange_ItemSujib", canvas);
    set->InitByDebug(2, note);
    EXPECT_EQ(set->Text_Title->GetText().substr(0, 4), "[2] ");
    EXPECT_EQ(items, (List<int>{WoodenSword, WoodenSword, Bow}));
}

TEST_F(JobChangeTest, TabletsKeepTheirLevel) {
    for (const auto& [index, level] : {std::pair(13, 3), {22, 1}, {11, 1}}) {
        const auto held = std::make_shared<MapaeData>();
        held->iMapae_Index = index;
        held->iMapae_Cnt = 3;
        held->iMapae_Level = level;
        held->iMapae_BonusPercent = 50;
        Game().dicMapae_HoldData.Add(index, held);
    }
    Begin(SwordsMan, Archer);
    const auto stage = GoTo<JobChangeCon_Mapae>();
    ASSERT_EQ(stage->choices.Count(), 2) << "one has no counterpart";
    EXPECT_EQ(stage->choices[0]->Index, 22);
    ASSERT_TRUE(Tap(&stage->LeftListItems[1]->Object()));
    EXPECT_EQ(window->totalCostItemValue, 3) << "for each copy";
    const auto preview = ListItem_JobChange_Mapae::Preview(*stage->choices[1]);
    ASSERT_TRUE(preview);
    EXPECT_EQ(preview->iMapae_Index, 14);
    EXPECT_EQ(preview->iMapae_OptionStat[2], ToInt(ITO_RANGED_ATTACK));
    EXPECT_EQ(preview->iMapae_OptionStatValue[0], 90) << "60 at its level, and half of that";
    const auto record = Request()._stMapaeList[0];
    EXPECT_EQ(record._i32OriginIndex, 13);
    EXPECT_EQ(record._i32ChangeIndex, 14);
}

TEST_F(JobChangeTest, FurtherAwakenedGuardiansStay) {
    Hold(103, 1);
    Hold(104, 2);
    Hold(105, 1);
    Begin(SwordsMan, Archer);
    EXPECT_TRUE(GoTo<JobChangeCon_Sinsu>()->choices.Empty());
    Begin(SwordsMan, Magician);
    const auto stage = GoTo<JobChangeCon_Sinsu>();
    ASSERT_TRUE(Tap(&stage->LeftListItems[0]->Object()));
    const auto row = stage->CenterListItems[0].As<ListItem_JobChange_Spirit>();
    EXPECT_EQ(row->_Text_Name->GetText(), "싸움닭 → 구렁이");
    EXPECT_TRUE(IsShown(row->_SwichingCon)) << "it is there already";
    Own(Token);
    window->RefreshCost();
    GoTo<JobChangeCon_FinalConfirm>();
    EXPECT_TRUE(IsShown(stage->FinalContent));
    EXPECT_TRUE(IsShown(stage->finalRightListItems[0]->Object().FindBelow("Image_Swiching")));
}

TEST_F(JobChangeTest, SkillsBecomeBooksAndExperience) {
    const auto trained = Learn(1101);
    trained->iSkillProficiencyLevel = 2; // 100 and 400 for its stages
    trained->iSkillExp = 30;
    Learn(1102);
    Begin(SwordsMan, Magician);
    const auto stage = GoTo<JobChangeCon_Skill>();
    EXPECT_EQ(stage->Text_TotalExp->GetText(), "530");
    EXPECT_EQ(window->totalCostItemValue, 3);
    EXPECT_TRUE(IsShown(stage->ListItems_SkillPractice[1]->Obj_Blur));
    ASSERT_TRUE(Tap(&stage->ListItems_SkillChange[0]->Object())); // it isn't the player's choice
    EXPECT_EQ(window->totalCostItemValue, 3);
    const CP_CHANGE_JOB request = Request();
    EXPECT_EQ(request._stSkillList[0]._i32OriginIndex, 1102);
    EXPECT_EQ(request._stSkillList[0]._i32ChangeIndex, 2103);
    EXPECT_EQ(request._stSkillList[1]._i32OriginIndex, 1101);
    EXPECT_EQ(request._stSkillList[1]._i32Proficiency, 1);
    ASSERT_TRUE(Tap(&stage->ListItems_SkillPractice[0]->Object()));
    EXPECT_EQ(stage->Text_TotalExp->GetText(), "0");
}

TEST_F(JobChangeTest, ItIsPaidAndConfirmedBeforeItIsAskedFor) {
    Hold(103);
    Begin(SwordsMan, Archer);
    const auto guardians = GoTo<JobChangeCon_Sinsu>();
    ASSERT_TRUE(Tap(&guardians->LeftListItems[0]->Object()));
    EXPECT_EQ(window->exchangeCost->Text_Value->GetText(), "0 / 1");
    const auto last = GoTo<JobChangeCon_FinalConfirm>();
    EXPECT_FALSE(IsShown(last)) << "it can't be paid";
    EXPECT_TRUE(HasToast("UICon_JobChange.OnNextStageClick.315.60"));
    Own(Token);
    window->RefreshCost();
    GoTo<JobChangeCon_FinalConfirm>();
    ASSERT_TRUE(IsShown(last));

    ASSERT_TRUE(Press("직업 변경"));
    EXPECT_FALSE(IsShown(last->Obj_Confirm));
    EXPECT_TRUE(HasToast("JobChangeCon_FinalConfirm.OnClickJobChangeButton.118.60"));
    EXPECT_TRUE(IsShown(last->Text_Missing));
    ASSERT_TRUE(Tap(&last->Toggle_Male->Object()));
    EXPECT_FALSE(IsShown(last->Text_Missing));
    ASSERT_TRUE(Tap(&last->Toggle_Female->Object()));
    EXPECT_FALSE(last->Toggle_Male->IsOn());
    ASSERT_TRUE(Press("직업 변경"));
    ASSERT_TRUE(IsShown(last->Obj_Confirm));
    // What it asks to be typed, exactly.
    for (const char* typed : {"", "궁수 변경 ", "궁수"}) {
        last->ConfirmInput->SetText(typed);
        EXPECT_FALSE(last->Button_Confirm->Interactable()) << typed;
    }
    last->ConfirmInput->SetText("궁수 변경");
    Sent().Clear();
    ASSERT_TRUE(Tap(&last->Button_Confirm->Object()));
    const auto request = Sent<CP_CHANGE_JOB>();
    EXPECT_EQ(request._i32ChangeJobCode, ToInt(Archer));
    EXPECT_EQ(request._i32ChangeGender, ToInt(PCSex::Woman));
    EXPECT_EQ(request._i64UseItemUnique, 77u);
    EXPECT_EQ(request._stSinsuList[0]._i32ChangeIndex, 104);
    EXPECT_TRUE(Locks().contains(UILock::JobChange));
}

TEST_F(JobChangeTest, ContradictingTablesStopIt) {
    Register({13});
    TextDataHolder::GetTextData_ChangeJobInfo().m_Type_ChangeJobList[_TextData_ChangeJob::ItemBook].Clear();
    Begin(SwordsMan, Archer);
    EXPECT_TRUE(IsShown(window->Text_Debug->Object().Parent()));
    EXPECT_NE(window->Text_Debug->GetText().find("변경가능한데 ChangeJob에 없음13"), std::string::npos);
    for (const Ref<JobChangeCon>& stage : window->jobChangeCons) EXPECT_FALSE(IsShown(stage));
}
