// A ticket gives a character another class, and changes its equipment and its guardians to fit.
#include "PlayerTest.h"
#include "protocol/Growth.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/BagActions.h"
#include "protocol/enums/GameState.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/Items.h"
#include "server/growth/SkillState.h"

// A swordsman with a ticket that makes him a taoist. His guardian, a cock, shall become a snake.
class ClassTicketTest : public PlayerTest {
protected:
    // Each test needs the ticket's own number, as the request names the item that is used up.
    void SetUp() override { ticket = player.Give(Ticket); }
    // Sends a request for each filled place of the bag, since the change is refused while anything
    // is worn. Empty places have the number 0 and are passed over.
    void Undress() {
        for (const ItemInfo_New& item : player.Own.ItemLiveData) {
            CP_Dequip off;
            off.u64ItemUnique = item.i64unique;
            if (item.i64unique != 0) player.Send(off); // for what isn't worn the server refuses it
        }
    }
    // The change alone; what shall change with it is added.
    CP_CHANGE_JOB IntoTaoist() const {
        // Lists no guardian, item, skill or book entry. The tests add what they need, and can send
        // the same request again after a refusal.
        CP_CHANGE_JOB request;
        request._i32Type = 1; // clients always send this type
        request._i32ChangeJobCode = ToInt(PCJob::Magician);
        request._i32ChangeGender = ToInt(PCSex::Woman);
        request._i64UseItemUnique = ticket;
        return request;
    }
    int Ask(const CP_CHANGE_JOB& request) { // returns the result code
        player.Send(request);
        return int{player.Await<SP_CHANGE_JOB>()->_i32Result};
    }
    // Asks for the change, and for another weapon in place of his sword. Returns the result code.
    int Change(int swordInto) {
        CP_CHANGE_JOB request = IntoTaoist();
        request._stSinsuList[0] = {Cock, Snake};
        auto& sword = request._stItemList[0];
        sword._i64OriginUnique = static_cast<int64_t>(player.HeldFromStart(WoodenSword));
        sword._i32OriginIndex = WoodenSword;
        sword._i32ChangeIndex = swordInto;
        return Ask(request);
    }
    // --- Work on the guardian; the first two take a stone each
    SP_SinSung_Buyeo DrawNature(uint64_t stones) {
        CP_SinSung_Buyeo roll;
        roll.iType = NatureRoll::Guardian;
        roll.iSinsuIndex = Cock;
        // This is the number of the whole stack. With two stones in it, the same number also
        // serves for the engraving.
        roll.u64ItemUnique = stones;
        player.Send(roll);
        return *player.Await<SP_SinSung_Buyeo>();
    }
    SP_AVATAR_ENGRAVE Engrave(uint64_t stones) {
        CP_AVATAR_ENGRAVE engraving;
        engraving._i32AvatarIndex = Cock;
        engraving._i32MaterialUnique = stones;
        player.Send(engraving);
        return *player.Await<SP_AVATAR_ENGRAVE>();
    }
    void Summon() {
        CP_SINSUSELECT call;
        call.i32Type = SpiritCall::Summon;
        call.i32SinsuIndex = Cock;
        player.Send(call);
    }
    void PutBesideSnake() {
        constexpr int SlotsAreOpen = 20; // at this level
        // The level has to come first, because the slots aren't open below it.
        player.Order(Wanderer::Level, SlotsAreOpen);
        CP_SINSUSOKET slots;
        // The cock is in the first slot and the snake in the third, the one in between stays
        // empty. When the cock becomes a snake, both would hold the same guardian.
        slots._i32ArrSinsuId[0] = Cock;
        slots._i32ArrSinsuId[2] = Snake;
        player.Send(slots);
    }
    void PutIntoFirstSlot() {
        CP_SinSu_QuickSlot slot;
        slot.iType = SpiritPlace::Put;
        // Slots are counted from 1 in this request, but from 0 in the list that comes back.
        slot.iSlotIndex = 1;
        slot.iSinsuIndex = Cock;
        player.Send(slot);
    }

    static constexpr int Ticket = 2091, Token = 3007; // the change takes two tokens
    static constexpr int Fan = 1031;                  // the first weapon of taoists
    static constexpr int Cock = 103, Snake = 105;     // guardians
    uint64_t ticket = 0;
};

TEST_F(ClassTicketTest, TurnsEquipmentIntoThatOfTheNewClass) {
    // The obstacles are removed one at a time: first the worn equipment, then the missing tokens,
    // then the wrong weapon. Each refusal must leave the ticket and the sword, or the last attempt
    // couldn't succeed.
    EXPECT_EQ(Change(Fan), ENUM_ALL_ERROR_FAILED) << "it wears something";
    Undress();
    EXPECT_EQ(Change(Fan), ENUM_ALL_ERROR_ENCHANT_LACK_MATERIAL);
    // Three are given and two are used, so exactly one must be left at the end.
    player.Give(Token, 3);
    EXPECT_EQ(Change(Sword), ENUM_ALL_ERROR_FAILED) << "that is a better one, and not of the new class";
    ASSERT_EQ(Change(Fan), SUCCESS);
    ASSERT_TRUE(player.SignOut());
    const auto hero = player.ChooseServer();
    ASSERT_TRUE(hero && player.Enter(hero->charInfo.charunique));
    EXPECT_EQ(hero->charInfo.charJob, ToInt(PCJob::Magician));
    // Adds up the stacks by kind of item. A kind that isn't in the bag counts as 0, because the
    // map makes a missing entry with that value.
    std::map<int, int> counts;
    for (const ItemInfo_New& item : player.Own.ItemLiveData) counts[item.iIndex] += item._ui32Count;
    EXPECT_EQ(counts[Fan], 1);
    EXPECT_EQ(counts[WoodenSword] + counts[Ticket], 0);
    EXPECT_EQ(counts[Token], 1);
    constexpr int PaperFire = 1301;
    // The skill bar has to change as well: its first place beside the attack now holds a skill of
    // the new class.
    EXPECT_EQ(player.Own.myQuickSlot[Server::CommonBar::FirstBesideAttack].iSkill_Index, PaperFire);
}

TEST_F(ClassTicketTest, OptionsOnlyBecomeTheirCounterparts) {
    constexpr int Stone = 3921, BetterFan = 1032;
    player.Order(Wanderer::Money, 10'000);
    const uint64_t sword = player.Give(Sword);
    CP_StatChange_Result draw;
    draw.ui32_ItemUnique = sword;
    draw.ui32_MaterialUnique = player.Give(Stone);
    player.Send(draw);
    ASSERT_EQ(player.Await<SP_StatChange_Result>()->i32_Result, SUCCESS);
    // The draw only offers an option; it has to be taken before the sword carries it. Without this
    // step there would be nothing to turn into a counterpart.
    CP_StatChange_Choice choice;
    choice.iType = OptionChoice::TakeNew;
    choice.ui32_ItemUnique = sword;
    player.Send(choice);
    ASSERT_EQ(player.Await<SP_StatChange_Choice>()->i32_Result, SUCCESS);
    player.Give(Token, 5);
    Undress();

    CP_CHANGE_JOB request = IntoTaoist();
    auto& change = request._stItemList[0];
    change._i64OriginUnique = static_cast<int64_t>(sword);
    change._i32OriginIndex = Sword;
    change._i32ChangeIndex = BetterFan;
    change._i32ChangeIdentifyList[0] = ToInt(Item_Option::ITO_RANGED_DEF); // nothing for taoists
    EXPECT_EQ(Ask(request), ENUM_ALL_ERROR_FAILED);
    // A 0 asks for no other option. The refused request has used up neither ticket nor tokens, so
    // the corrected one can still succeed.
    change._i32ChangeIdentifyList[0] = 0; // as it was
    EXPECT_EQ(Ask(request), SUCCESS);
}

TEST_F(ClassTicketTest, SpiritsKeepTheWorkOnThem) {
    constexpr int Stone = 3101;
    // Two stones, one for the nature and one for the engraving.
    const uint64_t stones = player.Give(Stone, 2);
    // What was drawn is kept, as it differs from one draw to the next and is compared with the
    // snake's at the end.
    const SP_SinSung_Buyeo nature = DrawNature(stones);
    ASSERT_EQ(nature.iResult, SUCCESS);
    const SP_AVATAR_ENGRAVE engraved = Engrave(stones);
    ASSERT_EQ(engraved._i32Result, SUCCESS);
    PutIntoFirstSlot();
    PutBesideSnake();
    Summon();
    player.Give(Token, 3);
    Undress();
    ASSERT_EQ(Change(Fan), SUCCESS);

    ASSERT_TRUE(player.SignOut());
    // A new player takes up the character with its token, so all that is checked below has come
    // from the server and not from what the first one remembered.
    Wanderer again(server);
    ASSERT_TRUE(again.TakeUp(player.CharToken) && again.EnterAgain());
    const auto spirits = again.Await<SP_SinSu_List>();
    ASSERT_TRUE(spirits);
    const auto find = [&](int index) {
        return std::ranges::find_if(spirits->stSinsuList, [&](const auto& one) { return one.iIndex == index; });
    };
    EXPECT_EQ(find(Cock), std::end(spirits->stSinsuList)) << "it has become a snake";
    const auto snake = find(Snake);
    ASSERT_NE(snake, std::end(spirits->stSinsuList));
    // The draw came packed into one number, while the list has stat and value apart. Both parts
    // must be those that the cock had.
    EXPECT_EQ(snake->iSinsungStat[0], NatureDetail::Stat.In(nature.dwSinsungInfo[0]));
    EXPECT_EQ(snake->iSinsungVar[0], NatureDetail::Value.In(nature.dwSinsungInfo[0]));
    const auto told = again.Await<SP_AVATAR_ENGRAVE>();
    ASSERT_TRUE(told);
    EXPECT_EQ(told->_i32AvatarIndex, Snake);
    EXPECT_EQ(told->_i32EngraveOption, engraved._i32EngraveOption);
    EXPECT_EQ(again.Await<SP_SinSu_QuickSlot>()->iQuickSinsuList[0], Snake);
    const auto slots = again.Await<SP_SINSUSOKET>();
    ASSERT_TRUE(slots);
    EXPECT_EQ(slots->_i32ArrSinsuId[0], Snake);
    // The snake has taken the cock's place in the first slot, so its own former place is emptied.
    EXPECT_EQ(slots->_i32ArrSinsuId[2], 0) << "it can't be in two slots";

    Wanderer witness(server, "test2");
    ASSERT_TRUE(witness.Play("임꺽정"));
    // Others may appear too, so the messages are passed over until the one about this character
    // comes.
    const auto seen = witness.AwaitWhere<SP_Appear>(
        [&](const SP_Appear& somebody) { return somebody.dwFieldUnique == again.Own.dwFieldUnique; });
    ASSERT_TRUE(seen);
    EXPECT_EQ(PersonDetail::Guardian.In(static_cast<uint32_t>(seen->_PC_Info._iDetail6)), 0)
        << "the cock was out, and is no more";
}

TEST_F(ClassTicketTest, ASkillBecomesOneBook) {
    constexpr int WhirlCut = 1102, ItsBook = 2101, BookOfTaoists = 2103;
    player.Order(Wanderer::Level, 30);
    ASSERT_EQ(player.Use(ItsBook, player.Give(ItsBook)), SUCCESS);
    player.Give(Token, 10);
    Undress();
    CP_CHANGE_JOB request = IntoTaoist();
    // Names the same skill twice, each time for a book. That would make two books out of one
    // skill, so the whole request is refused, and one entry alone is accepted.
    for (int i : {0, 1}) request._stSkillList[i] = {WhirlCut, BookOfTaoists};
    EXPECT_EQ(Ask(request), ENUM_ALL_ERROR_FAILED);
    request._stSkillList[1] = {};
    EXPECT_EQ(Ask(request), SUCCESS);
}

TEST_F(ClassTicketTest, TakesEntriesOfTheBooksOnlyForEqualOnes) {
    // Numbers in the item book, which are also their bits in its first word.
    constexpr int SwordEntry = 13, FanEntry = 19, BetterFanEntry = 20;
    // A collection of a sword and a bow, and one that takes its place; the bits of their places.
    constexpr int SwordAndBow = 2;
    // The first has bits 4 and 5, one for the sword and one for the bow; the second has bits 6 to
    // 8.
    constexpr int ItsPlaces = 0b11'0000, PlacesOfOther = 0b1'1100'0000;
    CP_DogamRegist entry;
    entry.iDogamID = SwordEntry;
    entry.ui64ItemUnique = static_cast<uint32_t>(player.Give(WoodenSword));
    player.Send(entry);
    ASSERT_EQ(player.Await<SP_DogamRegist>()->iResult, SUCCESS);
    player.Give(WoodenSword);
    player.Give(BambooBow);
    CP_SuJibRegist collection;
    collection.iType = BookEntry::All;
    collection.iSuJibID = SwordAndBow;
    player.Send(collection);
    ASSERT_EQ(player.Await<SP_SuJibRegist>()->iResult, SUCCESS);
    player.Give(Token, 4);
    Undress();

    CP_CHANGE_JOB request = IntoTaoist();
    // Bit 13 stands for the sword's entry. Asking for bit 20, the better fan, is refused, while
    // bit 19, the first fan, is an equal exchange.
    request._dwDogamList[0] = 1 << SwordEntry;
    request._dwChangeDogamList[0] = 1 << BetterFanEntry;
    EXPECT_EQ(Ask(request), ENUM_ALL_ERROR_FAILED);
    request._dwChangeDogamList[0] = 1 << FanEntry;
    request._dwChangeSujibList[0] = PlacesOfOther;
    EXPECT_EQ(Ask(request), ENUM_ALL_ERROR_FAILED) << "a collection for nothing";
    // Now the two places are given up for the new ones, and the same request is accepted.
    request._dwSujibList[0] = ItsPlaces;
    ASSERT_EQ(Ask(request), SUCCESS);
    player.Send(CP_Dogam_List());
    // The whole word must equal the fan's bit, so the sword's entry is gone and not just joined by
    // another.
    EXPECT_EQ(player.Await<SP_Dogam_List>()->dwAttainDogam[0], 1u << FanEntry);
    player.Send(CP_SuJib_List());
    EXPECT_EQ(static_cast<int>(player.Await<SP_SuJib_List>()->dwAttainSuJib[0]), PlacesOfOther);
}
