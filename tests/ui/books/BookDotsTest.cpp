// Collections and records show a red dot while the player holds something that they ask for.
#include "ui/hud/BadgesFixture.h"

#include "ItemNumbers.h"
#include "game/records/GrowthRecords.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_RecordPiece.h"
#include "tables/books/TextData_SuJibInfo.h"
#include "tables/events/EventTables.h"
#include "tables/quests/TextData_QuestInfo.h"

namespace {
using BookDotsTest = BadgesFixture;

// A collection with two places: one takes a sword that was enhanced five times, the other one ten brews, which lie in
// stacks.
class CollectionDotTest : public BadgesFixture {
protected:
    // SwordStep is a step of enhancement and Brews a count, though both go into the same list of a
    // place.
    static constexpr int Brew = 9001, SwordPlace = 1, BrewPlace = 2, SwordStep = 5, Brews = 10;
    void SetUp() override {
        BadgesFixture::SetUp();
        // The brew starts as a copy of the sword's row, so only the differences are set. The
        // tables receive pointers to members of this fixture, which must therefore live as long as
        // the tables are read.
        brew = Row(WoodenSword);
        brew.iItem_EquipType = ToInt(enum_Item_EquipType::Consumable);
        Row(WoodenSword).iItem_UseSuJib = brew.iItem_UseSuJib = 1;
        TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Set(Brew, &brew);
        TextDataHolder::GetTextData_SuJibInfo().m_dicTextData_SuJibInfo = {{0, &collection}};
        Ask(forSword, SwordPlace, WoodenSword, SwordStep);
        Ask(forBrews, BrewPlace, Brew, Brews);
        // Leads from an item to the places that ask for it, so it has to agree with the calls of
        // Ask above.
        TextDataHolder::GetTextData_SuJibInfo_Item().m_dicMapping_Item = {{WoodenSword, {&forSword}},
                                                                          {Brew, {&forBrews}}};
    }

private:
    static void Ask(_TextData_SuJibInfo_Item& place, int index, int item, int stepOrCount) {
        place.iSuJibItem_Index = index;
        place.List_iSuJibItem_ItemIndex = {item};
        place.List_iSuJibItem_Var = {stepOrCount};
    }
    _TextData_SuJibInfo collection;
    _TextData_SuJibInfo_Item forSword, forBrews;
    _TextData_ItemInfo_New brew;
};
} // namespace

TEST_F(CollectionDotTest, CollectionsTakeWhatTheyAskFor) {
    // The test changes fields of items directly, so the news is needed before the list is read. A
    // set makes the comparison independent of order.
    const auto open = [] {
        News::Tell(Refresh::Items);
        const List<int>& places = Game().listSuJibRegisterable_Item;
        return std::set<int>(places.begin(), places.end());
    };
    using Places = std::set<int>;

    // Neither place can be filled yet: the sword is at step 6 instead of 5, and there are 4 brews
    // of 10.
    Own(WoodenSword, SwordStep + 1);
    OwnSome(Brew, 4);
    EXPECT_EQ(open(), Places());
    EXPECT_FALSE(IsLit(&Dots::_obj_Badge_ItemDogam));
    // A second sword has exactly step 5, and 6 more brews make 4 + 6 = 10 over two stacks.
    const auto sword = Own(WoodenSword, SwordStep), more = OwnSome(Brew, Brews - 4);
    EXPECT_EQ(open(), (Places{SwordPlace, BrewPlace})) << "the exact step, and the stacks together";
    EXPECT_TRUE(IsLit(&Dots::_obj_Badge_ItemDogam));

    sword->itemLock = ItemLock::Lock;
    EXPECT_EQ(open(), Places{BrewPlace});
    sword->itemLock = ItemLock::UnLock;
    EXPECT_EQ(open(), (Places{SwordPlace, BrewPlace}));
    // Wearing the sword rules it out just as the lock did. With the stack of 6 bound, only 4 brews
    // count.
    Wear(sword, ItemEquipPos_New::ITEM_POS_WEAPON);
    more->boundType = true;
    EXPECT_EQ(open(), Places()) << "the other stack is too small alone";
}

TEST_F(BookDotsTest, RecordsTakeTheMaterialOfAnOpenPiece) {
    constexpr int Material = WoodenSword, OfOptions = Sword;
    _TextData_RecordPiece piece;
    constexpr int Record = 4;
    piece.iRecord_Index = Record;
    piece.iPiece_Index = 2;
    // The test never gives the player the second material, yet the first case expects a dot, so
    // the dot doesn't wait for it.
    piece.list_RecordPieceMaterials = {{0, Material, 3}, {0, OfOptions, 1}};
    TextDataHolder::GetTextData_RecordPieceInfo().m_dicTextData_RecordPieceInfo = {{1, &piece}};
    // The game and the test share this record, so changes made through it below reach the game.
    const auto record = Game().dic_RegistRecordList.Ensure(Record) = std::make_shared<ChronicleBookData>();
    // Two in a stack and one alone make the three that the piece needs. Binding or locking the
    // single one leaves two, which is too few.
    OwnSome(Material, 2);
    const auto more = Own(Material);
    const struct {
        const char* Case;
        List<uint32_t> Options; // of the record's pieces; 0 for a piece that isn't registered
        bool IsActive, IsBound, IsLit;
    } cases[] = {{"the second piece waits for three swords, which he has", {0, 0}, true, false, true},
                 {"the second piece is registered already", {0, 9}, true, false, false},
                 {"the record has no second piece", {0}, true, false, false},
                 {"the record isn't open", {0, 0}, false, false, false},
                 {"one of the swords is bound", {0, 0}, true, true, false}};
    // Each case sets all three values, so nothing carries over from the case before. Piece 2 is
    // the second entry of the options: {0, 9} has it registered, and {0} has no place for it.
    for (const auto& each : cases) {
        record->List_PieceOptionIndex = each.Options;
        record->IsActive = each.IsActive;
        more->boundType = each.IsBound;
        News::Tell(Refresh::Items);
        EXPECT_EQ(IsLit(&Dots::_obj_Badge_Record), each.IsLit) << each.Case;
    }
    // The options are still {0, 0} from the last case. With the record open and nothing bound, the
    // lock alone must put out the dot.
    record->IsActive = true;
    more->boundType = false;
    more->itemLock = ItemLock::Lock;
    News::Tell(Refresh::Items);
    EXPECT_FALSE(IsLit(&Dots::_obj_Badge_Record));
}
