// Equipment turns into that of the new class, with its options, effects and emblems.
#include "ui/character/JobChangeFixture.h"

#include "ItemNumbers.h"
#include "engine/ui/ShowPart.h"
#include "protocol/Growth.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/Growth.h"
#include "protocol/enums/Items.h"
#include "tables/combat/TextData_ChangeJobInfo.h"
#include "tables/items/TextData_Emblem.h"
#include "tables/items/TextData_ItemCreationInfo.h"
#include "ui/character/UICon_JobChange.h"
#include "ui/character/jobchange/JobChangeCon_Equip.h"
#include "ui/character/jobchange/JobChangeCon_JobSelect.h"
#include "ui/character/jobchange/UICon_Confirm_JobChange_OptionTrade.h"

using enum Item_Option;
using enum PCJob;

namespace {
// Gives the player equipment with chosen effects or emblems and compares it with what the wizard
// makes of it for another class. A stage keeps a converted copy of each item in changedLiveData,
// and the request is filled from the trades that the player has tapped. Two tests ask the window
// or EquipData directly; they set MyJob and TargetJob on the open window first, because the
// answers depend on that pair. Changes to the shared item and effect tables come before Begin, so
// that the stage builds its choices from them.
constexpr int Fan = 1032, Gun = 1072; // of the second rank, like the sword

class JobChangeEquipmentTest : public JobChangeFixture {
protected:
    // Finds an effect that fits the item's type and rank and raises the wanted stat, and stores
    // its key at the given place. The loop doesn't stop at a match, so the last of several wins.
    // The assertion fails if the place is still zero, but it leaves only this helper, and the
    // calling test runs on.
    void GiveOption(ItemLiveData_New& item, int place, Item_Option option) {
        const auto& row = Row(item.index);
        for (const auto& [key, effect] : TextDataHolder::GetTextData_ItemCreationInfo().dicTextData_ItemCreationInfo)
            if (effect->iType == row.iItem_DetailType && effect->iRank == row.iItem_ItemRank &&
                effect->iOption == ToInt(option))
                item._Array_UniqueEffect[place] = key;
        ASSERT_NE(item._Array_UniqueEffect[place], 0);
    }
};
} // namespace

TEST_F(JobChangeEquipmentTest, OptionsBelongToClasses) {
    // IsLost and Becomes are separate answers. A magician's ITO_ADD_MP is lost to a fighter, yet
    // nothing is named as its replacement, while ITO_SORCERY_SKILL_DAMAGE is lost and has one.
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
    // This only provides an open window; each case then overwrites its two classes.
    Begin(SwordsMan, Archer);
    for (const Case& each : cases) {
        window->MyJob = each.From;
        window->TargetJob = each.To;
        EXPECT_EQ(window->IsChangableMyOption(ToInt(each.Option)), each.IsLost) << ToInt(each.Option);
        EXPECT_EQ(window->GetChangedAtkOption(ToInt(each.Option)), ToInt(each.Becomes));
    }
}

TEST_F(JobChangeEquipmentTest, EquipmentTurnsIntoThatOfTheNewClass) {
    const auto sword = Own(Sword);
    Own(WoodenSword);
    Own(HempJacket); // all classes can wear it
    Own(BambooBow);
    OwnSome(Token, 3);
    GiveOption(*sword, 0, ITO_MELEE_ATTACK);
    GiveOption(*sword, 1, ITO_ADD_HP);
    GiveOption(*sword, 2, ITO_CRITICAL_PERSENT);
    Begin(SwordsMan, Magician);
    const auto stage = GoTo<JobChangeCon_Equip>();
    // Of the four pieces only the two swords count: the jacket suits the new class as well, and
    // the bow isn't a swordsman's.
    ASSERT_EQ(CountShown(stage->LeftListItems), 2);
    EXPECT_EQ(CountShown(stage->CenterListItems), 0);
    EXPECT_FALSE(stage->LeavesWeapon());

    // The player may change the option for life. The other options follow the class.
    ASSERT_TRUE(Tap(stage->LeftListItems[0]->uniqueEffectButton));
    const auto options = stage->UICon_OptionTrade;
    EXPECT_FALSE(IsShown(options->exchangeCost->Object().Parent()));
    // Places 0 and 2 hold the attack and the critical chance. Clicking them must not select
    // anything, so the cost stays hidden.
    options->OnClickListItem(0);
    options->OnClickListItem(2);
    EXPECT_FALSE(IsShown(options->exchangeCost->Object().Parent()));
    EXPECT_FALSE(IsShown(options->Image_BG[2]));
    ASSERT_TRUE(Tap(&options->Image_BG[1]->Object()));
    // The first number is what the player holds, the second what this one option costs.
    EXPECT_EQ(options->exchangeCost->Text_Value->GetText(), "3 / 1");
    ASSERT_TRUE(Press("확인"));
    ASSERT_TRUE(Tap(&stage->LeftListItems[0]->Object()));
    EXPECT_EQ(CountShown(stage->LeftListItems), 1);
    // True once a weapon is chosen while another stays behind, here the wooden sword. Before the
    // tap nothing was chosen, so it was false.
    EXPECT_TRUE(stage->LeavesWeapon());
    EXPECT_NE(stage->CenterListItems[0]->itemName->GetText().find("쇠살 부채"), std::string::npos);
    EXPECT_EQ(window->exchangeCost->Text_Value->GetText(), "3 / 3") << "two for the sword, one for its option";

    const stChangeItem record = Request()._stItemList[0];
    EXPECT_EQ(record._i64OriginUnique, static_cast<int64_t>(sword->unique));
    EXPECT_EQ(record._i32ChangeIndex, Fan);
    // The three places show the three outcomes: the attack follows the class by itself, life
    // becomes energy because the player asked for it, and the critical chance stays.
    const int changed[]{ToInt(ITO_SORCERY_ATTACK), ToInt(ITO_ADD_MP), ToInt(ITO_CRITICAL_PERSENT)};
    for (int i = 0; i < 3; ++i) EXPECT_EQ(record._i32ChangeIdentifyList[i], changed[i]);
    // The record also keeps the old options, so that both sides of the trade can be read from it.
    EXPECT_EQ(record._i32OriginIdentifyList[1], ToInt(ITO_ADD_HP));

    // Another press puts the sword back.
    ASSERT_TRUE(Tap(&stage->CenterListItems[0]->Object()));
    EXPECT_EQ(CountShown(stage->LeftListItems), 2);
    // The packet is built anew by each call, and a first record without an item number means that
    // nothing is traded.
    EXPECT_EQ(Request()._stItemList[0]._i64OriginUnique, 0);
}

// If a single item had no counterpart, its owner couldn't change his class.
TEST_F(JobChangeEquipmentTest, ThingsWithAnyEffectFitEachClass) {
    // The loops below count from 1 up to this class, so it has to be the one with the highest
    // number.
    constexpr int Classes = ToInt(Gunner);
    const TextData_ItemCreationInfo& effects = TextDataHolder::GetTextData_ItemCreationInfo();
    Begin(SwordsMan, Archer);
    const auto check = [&](int before, int after) {
        // Effects of an item are numbered from 1 without gaps; the first number without a row ends
        // the loop.
        for (uint32_t number = 1; const auto* effect = effects.GetData(before, number); ++number) {
            const auto item = std::make_shared<ItemLiveData_New>();
            item->index = before;
            item->_Array_UniqueEffect[0] = effect->iTransIndex;
            // The constructor does the whole conversion, using the classes that are set on the
            // window at that moment.
            const EquipData data(item, after, window);
            // The last three digits are the effect's number.
            const int changed = data.changedLiveData->_Array_UniqueEffect[0];
            // Only effects that are converted without the player's choice are checked here.
            if (data.uniqueEffectStates[0] != UniqueEffectChangeState::Auto) continue;
            const auto* shown = effects.GetData(after, static_cast<uint32_t>(changed % 1000));
            // A key ending in 003 is looked up as number 3. The row found must carry the very same
            // key, or the effect would belong to some other item.
            EXPECT_TRUE(shown && shown->iTransIndex == changed) << before << " as " << after << ": " << changed;
        }
    };
    const auto& table = TextDataHolder::GetTextData_ChangeJobInfo();
    // Runs through each ordered pair of classes, including a class with itself, for each piece of
    // equipment in the table.
    for (const _TextData_ChangeJob* row : table.m_Type_ChangeJobList[_TextData_ChangeJob::Equipment])
        for (int from = 1; from <= Classes; ++from)
            for (int to = 1; to <= Classes; ++to) {
                window->MyJob = PCJob{from};
                window->TargetJob = PCJob{to};
                const int before = row->CounterpartFor(window->MyJob), after = row->CounterpartFor(window->TargetJob);
                // An exception is reported with its pair of items, and the loops go on to the next
                // pair.
                EXPECT_NO_THROW(check(before, after)) << before << " as " << after;
            }
}

TEST_F(JobChangeEquipmentTest, AnEffectOfAShieldKeepsItsNumber) {
    // A sword and a gun serve as shields. Those of each class have effects of their own, see OptionKind.h.
    constexpr int Shield = ToInt(ItemDetailType::SHIELD), OfGunners = 25, Rank = 2;
    // Both rows must change before the sword is given out and the wizard opens, since the kind of
    // effect depends on the type found here.
    Row(Sword).iItem_DetailType = Row(Gun).iItem_DetailType = Shield;
    struct Effect {
        int Index, Kind, Number;
        Item_Option Stat;
        int Value;
    };
    // One line of text per effect, with tabs between the columns: index, kind, rank, number, stat,
    // value and two zeros.
    std::string table;
    for (const Effect& each :
         {Effect{.Index = 1, .Kind = Shield, .Number = 3, .Stat = ITO_MELEE_ATTACK, .Value = 5},
          Effect{.Index = 2, .Kind = OfGunners, .Number = 2, .Stat = ITO_RANGED_ATTACK, .Value = 5},
          Effect{.Index = 3, .Kind = OfGunners, .Number = 3, .Stat = ITO_RANGED_ATTACK, .Value = 9}})
        table += fmt::format("{}\t{}\t{}\t{}\t{}\t{}\t0\t0\n", each.Index, each.Kind, Rank, each.Number,
                             ToInt(each.Stat), each.Value);
    TextData_ItemCreationInfo& effects = TextDataHolder::GetTextData_ItemCreationInfo();
    effects.ReadTextData_New(table);
    // The key can only be asked for after the table has been read.
    Own(Sword)->_Array_UniqueEffect[0] = effects.GetKey(Shield, Rank, 3);
    Begin(SwordsMan, Gunner);
    const auto stage = GoTo<JobChangeCon_Equip>();
    ASSERT_EQ(stage->choices.Count(), 1);
    // The sword's effect has number 3 and value 5. Number 2 of the gunners has the same value and
    // number 3 has 9, so a match by value would give the wrong key.
    EXPECT_EQ(stage->choices[0]->changedLiveData->_Array_UniqueEffect[0], effects.GetKey(OfGunners, Rank, 3))
        << "whatever its value";
}

TEST_F(JobChangeEquipmentTest, EmblemsFollowTheClass) {
    using namespace ItemDetail;
    const auto sword = Own(Sword);
    sword->_ItemInfo_New.iIndex = Sword;
    // The first slot; its first option raises the attack of swordsmen.
    sword->_ItemInfo_New.dwDetail = EmblemOption.Of(1) | EmblemShape.Of(ToInt(EMBLEM_SHAPE_TYPE::FIGHTING_SPIRIT)) |
                                    EmblemRank.Of(ToInt(EMBLEM_RANK::MEDIUM));
    // Reads the main stat of the emblem in the first slot out of the item's packed details.
    const auto statOf = [](const ItemLiveData_New& item) { return item._ItemInfo_New.GetOptionInfo(0)->iMainOption; };
    Begin(SwordsMan, Gunner);
    const auto stage = GoTo<JobChangeCon_Equip>();
    ASSERT_EQ(stage->choices.Count(), 1);
    EXPECT_EQ(statOf(*stage->choices[0]->changedLiveData), ToInt(ITO_RANGED_ATTACK));
    // The stage converts a copy. The sword that the player still holds must keep its emblem until
    // the change really happens.
    EXPECT_EQ(statOf(*sword), ToInt(ITO_MELEE_ATTACK));
}
