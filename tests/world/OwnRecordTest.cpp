// The record of the player's own character, which arrives when he enters the game, fills everything that is his, and
// nothing of others.
#include "world/FieldManageTest.h"

#include "game/PublisherBridge.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/QuestRecords.h"
#include "net/DEFINE_URL.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/Items.h"
#include "tables/growth/TextData_ZodiacStoneInfo.h"
#include "ui/books/Control_SeasonMonsterDogam.h"

// Tests change the record first and then call Enter, which reads it as it is at that moment.
// Entering twice with the same record stands for coming back, and a new record for another world
// or another character.
class OwnRecordTest : public FieldManageTest {
protected:
    // The character enters the field, as its record says.
    void Enter() { Field().CreateMyCharacter_New(*record); }

    static constexpr uint32_t Another = 71; // the id of another character in the field
    static constexpr int Unknown = 999;     // a number that is in no table
    std::unique_ptr<SP_MyCharacterInfo_New> record = Record(Own);
};

TEST_F(OwnRecordTest, EachThingLiesInOnePlace) {
    constexpr uint64_t InBag = 11, OfUnknownKind = 12, InStorage = 13;
    const auto put = [](ItemInfo_New& place, uint64_t unique, int kind) {
        place.i64unique = unique;
        place.iIndex = kind;
    };
    // The same id comes twice in the bag and once more in storage. It must be kept once, and the
    // bag wins. The thing of unknown kind is dropped.
    put(record->ItemLiveData[0], InBag, Thing);
    put(record->ItemLiveData[1], InBag, Thing);
    put(record->ItemLiveData[2], OfUnknownKind, Unknown);
    put(record->ItemWarehouseData[0], InBag, Thing);
    put(record->ItemWarehouseData[1], InStorage, Thing);
    Enter();
    EXPECT_EQ(Game().inventoryItems_New.Keys(), List<uint64_t>({InBag}));
    EXPECT_EQ(Game().warehouseItems_New.Keys(), List<uint64_t>({InStorage}));
}

TEST_F(OwnRecordTest, HeWearsTheSetThatHeHasChosen) {
    constexpr int LastSet = 2, Places = ToInt(ItemEquipPos_New::ITEM_POS_MAX);
    constexpr auto Bottom = ItemEquipPos_New::ITEM_POS_BOTTOM;
    constexpr uint64_t Trousers = 11;
    // The sets lie one after the other in a flat array, counted from 0. The place in the last set
    // is therefore two whole sets further on than in the first.
    record->u64ItemUnique[LastSet * Places + ToInt(Bottom)] = Trousers;
    record->applyingItemSet = LastSet;
    Enter();
    EXPECT_EQ(Game().equipedItem[Trousers], Bottom);
}

TEST_F(OwnRecordTest, UnknownStonesLeaveTheirPlacesEmpty) {
    constexpr int Stone = 101;
    _TextData_ZodiacStoneInfo stone;
    TextDataHolder::GetTextData_ZodiacStoneInfo().m_dicTextData_ZodiacStoneInfo.Set(Stone, &stone);
    // One known and one unknown stone are both owned and both placed, so each of the two lists has
    // something to keep and something to drop.
    record->ZodiacStone[0].iZodiacIndex = record->EquipZodiacStone[1] = Stone;
    record->ZodiacStone[1].iZodiacIndex = record->EquipZodiacStone[2] = Unknown;
    // Both have a count of 1, so the unknown stone is left out for its number and not because
    // there are none of it.
    record->ZodiacStone[0].iZodiacCount = record->ZodiacStone[1].iZodiacCount = 1;
    Enter();
    EXPECT_EQ(Game().Dic_Zodiac_HoldData.Keys(), List<int>({Stone}));
    List<int> placed = List<int>::Sized(12 + 1); // twelve places, and one for the stone that protects
    // The other places stay 0, among them place 2, where the record names the unknown stone. The
    // known one keeps its own place and doesn't move up.
    placed[1] = Stone;
    EXPECT_EQ(Game().List_Zodiac_RegistData, placed);
}

TEST_F(OwnRecordTest, HeIsAsHisRecordSaysAndHiddenUntilHeAppears) {
    // The mask is inverted, so every bit is set but the one for losses. The value of restore must
    // follow that single bit and not its neighbours.
    record->dwBitOnOff = ~OwnDetail::HasLosses.Of(1); // all other details are set
    // In milliseconds; 2999 is cut down to 2 seconds, not rounded to 3.
    record->_PC_Info._uCastleWarpDelayTime = 2999;
    Enter();
    EXPECT_FALSE(Game().restore);
    EXPECT_EQ(Game()._uOriginCastleWarpDelayTime, 2u) << "whole seconds";
    EXPECT_EQ(Field().GetMyPC()->userName, "홍길동");
    EXPECT_FALSE(Field().GetMyPC()->Object().ActiveSelf());
}

TEST_F(OwnRecordTest, ThePublisherHearsWhoPlays) {
    std::array<std::string, 6> role;
    // The callback writes into a local variable, so it is taken away again after Enter.
    PublisherBridge::Current().RoleInfo = [&](const std::array<std::string, 6>& told) { role = told; };
    Game().myChannel = 4;
    record->level = 12;
    Enter();
    PublisherBridge::Current().RoleInfo = {};
    // Numbers arrive as text. The channel comes from the game's state, while the name and the
    // level come from the record.
    EXPECT_EQ(role, (std::array<std::string, 6>{"4", "", "홍길동", DEFINE_URL::androidJO_UID, "12", "0"}));
}

TEST_F(OwnRecordTest, AnotherWorldGivesHimAnotherIdAndTakesEverybodyElseAway) {
    Enter();
    const Ref<PC> own = Field().GetMyPC();
    Appears(8, {20, 20});
    ASSERT_EQ(Field().liveFieldDic.Count(), 2);
    // The other world tells anew which effects act, so this one must be gone after the second
    // entry or it might count twice.
    own->DicAddApplyItemBuff(Thing, 1000);
    record = Record(Another);
    Enter();
    EXPECT_TRUE(own->dicApplyItemBuff.Empty()) << "what still acts is told again";
    // Both the old id of the player and the other character are gone.
    EXPECT_EQ(Field().liveFieldDic.Keys(), List<uint32_t>({Another}));
    // The object stays the same and just its id changes, so whoever holds a reference to the
    // player's character still has the right one.
    EXPECT_EQ(Field().GetMyPC(), own);
}

TEST_F(OwnRecordTest, TheMonsterBookIsThatOfTheCharacter) {
    constexpr int Row = 7, Group = 50, HandedIn = 5;
    const auto group = [](int number, bool isPaid) {
        return static_cast<int>(OwnDetail::Group.Of(number) | OwnDetail::IsGroupPaid.Of(isPaid));
    };
    // Three values share one number: the row, whether its reward was taken, and how many were
    // handed in. All three are read back below.
    record->_ui32MonsterCollection[0] =
        OwnDetail::Monster.Of(Row) | OwnDetail::IsPaid.Of(1) | OwnDetail::HandedIn.Of(HandedIn);
    record->_i32MonsterCollectionGroupReward[0] = group(Group, true);
    // This tests that a real entry for group 0 isn't overwritten by the unused ones, which would
    // set it to unpaid.
    record->_i32MonsterCollectionGroupReward[1] = group(0, true); // empty places after this one also have group 0
    Enter();
    EXPECT_EQ(Game().monsterProgress.Keys(), List<int>{Row});
    EXPECT_EQ(Game().monsterProgress[Row].iCollectedCount, HandedIn);
    EXPECT_TRUE(Game().monsterProgress[Row].bReceive);
    EXPECT_TRUE(Game().monsterDogamGroupInfo[Group] && Game().monsterDogamGroupInfo[0]);

    // A badge is set by hand, to see which of the entries below clears it.
    Game()._badgeGroups = {Group};
    Enter();
    EXPECT_TRUE(Control_SeasonMonsterDogam::HasBadge()) << "the same one comes back";
    record = Record(Another);
    // This number tells characters apart, while the id given to Record belongs to the field. A
    // changed number means that another person plays, so nothing of the former book may stay.
    record->dwCharacterUnique = 7;
    // The group is named again, now as unpaid, so the value true from before must be replaced.
    record->_i32MonsterCollectionGroupReward[0] = group(Group, false);
    Enter();
    EXPECT_TRUE(Game().monsterProgress.Empty());
    EXPECT_FALSE(Game().monsterDogamGroupInfo[Group]);
    EXPECT_FALSE(Control_SeasonMonsterDogam::HasBadge());
}

TEST_F(OwnRecordTest, OffersThatSomebodyElseHasSeenAreNew) {
    Enter();
    Game().specialQuest->IsOfferSeen = true;
    Enter();
    EXPECT_TRUE(Game().specialQuest->IsOfferSeen) << "the same one comes back";
    record = Record(Another);
    // As with the monster book, it is this number that makes him somebody else and resets what was
    // seen.
    record->dwCharacterUnique = 7;
    Enter();
    EXPECT_FALSE(Game().specialQuest->IsOfferSeen);
}
