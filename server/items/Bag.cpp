/*
 * Moves items into and out of a player's bag and sends the client a message for most of these
 * changes. Gifts go through one helper that fills the bag, finishes new equipment and reports each
 * stack; what finds no room can go on by mail. Payments look only at stacks that may be spent.
 * Where several stacks may change at once, the code copies the bag first and afterwards reports
 * the differences, so the copy has to be taken before the change.
 */
#include "server/items/Bag.h"

#include "protocol/ItemQuality.h"
#include "protocol/ItemRights.h"
#include "protocol/Items.h"
#include "protocol/enums/Badges.h"
#include "protocol/enums/BagActions.h"
#include "tables/ResultCodes.h"

namespace Server {

// The quality follows from the item's number, so that players can't get another one by trying again.
static int QualityOf(uint64_t unique) {
    constexpr uint64_t Scatters = 0x9E3779B97F4A7C15u; // spreads numbers that follow each other
    constexpr int Regular = 33;                        // skips the lowest bits, which still differ regularly
    // The product wraps at 64 bits, which is fine for unsigned numbers, and the remainder lies
    // between 0 and 99. The loop then walks through the shares. If the first two were 50 and 30, a
    // remainder of 60 would pass the first, become 10 and stop at the second: quality 2.
    int rest = static_cast<int>((unique * Scatters >> Regular) % 100), quality = 1;
    for (const QualityKind& kind : itemQualities) {
        if (rest < kind.Share) break;
        rest -= kind.Share;
        ++quality;
    }
    return quality;
}

enum class Purpose { Loot, ToKeep }; // Loot may be taken apart by the client at once; items to keep are left alone.
static void TellOf(const Player& player, const OwnedItem& item, bool isNew, Purpose purpose) {
    SP_Item news;
    news.iType = (isNew ? ItemNews::Gained : ItemNews::Counted) + (purpose == Purpose::ToKeep ? ItemNews::ToKeep : 0);
    news.item = item.Record();
    player.Link.Send(news);
}

// Take returns the places in the bag that it filled, or nothing when it fails, and then no message
// is sent. A place at or beyond the old number of stacks is a new stack; the others were only
// topped up and keep their quality and step. Both are set before TellOf, so that the message
// already carries them.
static bool Give(Player& player, const ItemKind& kind, int count, Purpose purpose, Origin origin, int step = 0) {
    Hero& hero = *player.Self;
    const int before = hero.Items.Count();
    const auto places = hero.Take(kind, count, player.Link.server.accounts, player.Clock(), origin == Origin::Bound);
    if (!places) return false;
    for (const int place : *places) {
        OwnedItem& item = hero.Items[place];
        const bool isNew = place >= before;
        if (isNew && origin == Origin::Found && kind.IsWorn && kind.Rank > 0) item.Quality = QualityOf(item.Unique);
        if (isNew) item.Step = step;
        TellOf(player, item, isNew, purpose);
    }
    return true;
}
bool GiveItem(Player& player, const ItemKind& kind, int count, Origin origin) {
    return Give(player, kind, count, Purpose::Loot, origin);
}
bool GiveToKeep(Player& player, const ItemKind& kind, int count, Origin origin, int step) {
    return Give(player, kind, count, Purpose::ToKeep, origin, step);
}

bool GiveBack(Player& player, const ItemKind& kind, OwnedItem thing) {
    thing.Unique = player.NumberForItem();
    thing.IsLocked = false;
    // The item may join a stack or become a new one, and comparing with this copy reports either
    // case.
    const List<OwnedItem> before = player.Self->Items;
    if (!player.Self->Carry(thing, kind, player.Link.server.accounts)) return false;
    TellOfBag(player, before);
    return true;
}

void SendAfter(Player& player, const ItemKind& kind, int count, const std::string& text, Origin origin, int step) {
    constexpr int MostGifts = 4; // as many as a mail can show
    const Gift gift = Gift::Things(kind.Index, count, origin, step);
    // Four gifts with the same text share a letter; a fifth finds that one full and starts
    // another.
    Letter* waiting = player.Self->Mails.Find(
        [&](const Letter& mail) { return mail.Text == text && mail.Gifts.Count() < MostGifts; });
    if (!waiting) return SendMail(player, MailFrom::KeeperOfThings, text, {gift});
    waiting->Gifts.Add(gift);
    waiting->KeepFrom(player.Clock());
    TellBadge(player.Link, BadgeNews::NewMail); // he may look at his letters just now
}
static constexpr const char* BagIsFull = "가방이 가득 차 맡아 두었소.";
void HandItem(Player& player, const ItemKind& kind, int count, Origin origin, int step) {
    if (!GiveToKeep(player, kind, count, origin, step)) SendAfter(player, kind, count, BagIsFull, origin, step);
}
void HandLoot(Player& player, const ItemKind& kind, int count) {
    if (!GiveItem(player, kind, count)) SendAfter(player, kind, count, BagIsFull);
}

bool HasRoomForAll(const Hero& hero, const World& world, const std::map<int, int>& items, Origin origin) {
    // Works on a copy, so the real bag stays as it is while kind after kind is tried.
    Belongings tried = hero;
    for (const auto& [index, count] : items)
        if (!tried.TryToCarry({.Index = index, .Count = count, .IsBound = origin == Origin::Bound},
                              world.Items.at(index)))
            return false;
    return true;
}

// The pointers lead into the hero's own bag, so don't use them after stacks were added or removed.
List<const OwnedItem*> FreeStacks(const Hero& hero) {
    List<const OwnedItem*> free;
    for (const OwnedItem& item : hero.Items)
        if (MayBeSpent(item.IsLocked)) free.Add(&item);
    return free;
}
OwnedItem* FreeStack(Hero& hero, uint64_t unique) {
    for (const OwnedItem* stack : FreeStacks(hero))
        if (stack->Unique == unique) return hero.Find(unique);
    return nullptr;
}
int CountFree(const Hero& hero, int kind) {
    int count = 0;
    for (const OwnedItem* stack : FreeStacks(hero))
        if (stack->Index == kind) count += stack->Count;
    return count;
}

const OwnedItem* FreeItemFor(Hero& hero, const World& world, ItemDetailType use) {
    for (const OwnedItem* stack : FreeStacks(hero))
        if (world.Items.at(stack->Index).Is(use)) return stack;
    return nullptr;
}

// Counts first, so that a shortage changes nothing, then takes from the last stack backwards. With
// stacks of 5 and 3, a price of 4 uses up the 3 and leaves 4 in the first.
bool Spend(Player& player, int kind, int count) {
    Hero& hero = *player.Self;
    if (CountFree(hero, kind) < count) return false;
    const List<OwnedItem> before = hero.Items;
    List<uint64_t> stacks; // by their numbers, as those that are used up leave the bag
    for (const OwnedItem* stack : FreeStacks(hero))
        if (stack->Index == kind) stacks.Add(stack->Unique);
    for (int i = stacks.Count() - 1; i >= 0 && count > 0; i--) {
        OwnedItem& stack = *hero.Find(stacks[i]);
        const int used = std::min(stack.Count, count);
        stack.Count -= used;
        count -= used;
        if (stack.Count == 0) hero.Remove(uint64_t{stack.Unique});
    }
    TellOfBag(player, before);
    return true;
}

// The stack must be in the bag and hold at least `count`; the caller checks both.
void HandIn(Player& player, uint64_t unique, int count) {
    OwnedItem& item = *player.Self->Find(unique);
    item.Count -= count;
    SP_Item_Del news;
    news.iItemIndex = item.Index;
    news.u64ItemUnique = unique;
    news.i32Count = item.Count;
    // The message is filled before this, because `item` refers to the stack that is removed here.
    if (item.Count == 0) player.Self->Remove(unique);
    player.Link.Send(news);
}

ItemInfo_New UseUp(Hero& hero, const OwnedItem& item, int count) {
    OwnedItem& held = *hero.Find(item.Unique);
    held.Count -= count;
    // Recorded before the removal, so that a stack that is used up still yields a record, with
    // count 0.
    const ItemInfo_New left = held.Record();
    if (held.Count <= 0) hero.Remove(held.Unique);
    return left;
}
int WhyNotUse(const Player& player, const World& world) {
    if (!player.IsAlive()) return ENUM_ALL_ERROR_ITEM_USE_NOT_ALIVE;
    return IsStunned(player, world) ? ENUM_ALL_ERROR_ITEM_USE_INVISIBLE : SUCCESS;
}
void AnswerUse(Session& session, const OwnedItem& item, int count) {
    SP_ItemUse answer;
    answer.itemInfo = UseUp(*session.Playing->Self, item, count);
    session.Send(answer);
}
void RefuseUse(Session& session, const OwnedItem& item, int why) {
    SP_ItemUse answer;
    answer.itemInfo = item.Record();
    session.Send(answer, why);
}

// Taking 4 of 10 gives 4 pieces a new number and leaves 6 under the old one. Taking all 10 keeps
// the number and leaves a stack of 0. `count` must not exceed the stack.
OwnedItem SplitOff(const Player& player, OwnedItem& stack, int count) {
    OwnedItem pieces = stack;
    pieces.Count = count;
    if (count < stack.Count) pieces.Unique = player.NumberForItem();
    stack.Count -= count;
    return pieces;
}

void TellBag(const Player& player) {
    SP_Item_Inven all;
    int place = 0;
    for (const OwnedItem& item : player.Self->Items) all.ItemLiveData[place++] = item.Record();
    player.Link.Send(all);
}
// Stacks are matched by their numbers and compared by count alone; a change of step or lock isn't
// noticed. If A had 5 and B 2, and now A has 3 and C 1, the first loop reports A with 3 and B with
// 0, the second C as gained.
void TellOfBag(Player& player, const List<OwnedItem>& before) {
    Hero& hero = *player.Self;
    std::map<uint64_t, int> counts;
    for (const OwnedItem& item : before) {
        counts[item.Unique] = item.Count;
        const OwnedItem* left = hero.Find(item.Unique);
        if (left && left->Count >= item.Count) continue;
        SP_Item_Del news;
        news.iItemIndex = item.Index;
        news.u64ItemUnique = item.Unique;
        news.i32Count = left ? left->Count : 0;
        player.Link.Send(news);
    }
    for (const OwnedItem& item : hero.Items) {
        const auto known = counts.find(item.Unique);
        if (known != counts.end() && known->second >= item.Count) continue;
        TellOf(player, item, known == counts.end(), Purpose::ToKeep);
    }
}

} // namespace Server
