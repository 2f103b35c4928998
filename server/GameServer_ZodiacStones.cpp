// Zodiac stones: everybody begins with some, equips one of each animal, joins four to a new one and makes the slots
// stronger. Good ones from joining can be changed until they are kept.
#include "protocol/Dungeons.h"
#include "protocol/Growth.h"
#include "server/Feature.h"
#include "server/Table.h"

namespace Server {

namespace {
constexpr int Kinds = 12, BestGrade = 6, OfZodiac = 3;

// Equipping takes nothing out of Held; the slots just name stones. What waits in Redraws isn't in
// Held yet and gets there when it is kept.
struct ZodiacStones {
    std::map<int, int> Held; // by 100 * grade + animal
    // Slot 0 belongs to animal 1 and slot 11 to animal 12. A 0 in Equipped is an empty slot.
    std::array<int, Kinds> Equipped{}, Levels{};
    // LastRedraw is the number that the next entry gets. While it is 1 there has been none, which
    // ListRedraws takes as the sign to give its gift.
    int Crest = 0, Pieces = 3000, LastRedraw = 1;
    List<STRUCT_REDRAWINFO> Redraws;

    ZodiacStones() {
        // Animal 1 gets six of 101 and nothing more; animal 6 gets six of 106, three of 206 and
        // two of 306.
        for (int animal = 1; animal <= Kinds; animal++) {
            Held[100 + animal] = 6;
            if (animal % 2 == 0) Held[200 + animal] = 3;
            if (animal % 3 == 0) Held[300 + animal] = 2;
        }
    }
    // An entry can be there with a count of 0, so its presence alone isn't enough.
    bool Has(int stone) const { return Held.contains(stone) && Held.at(stone) > 0; }
};
ZodiacStones& Of(Session& session) {
    return session.Playing->Self->Of<ZodiacStones>();
}

void TellStone(Session& session, int stone) {
    SP_ZODIACSTONE news;
    news.i32Index = stone;
    // A stone that was never held gets an entry of 0 here and is told as such.
    news.i32Count = Of(session).Held[stone];
    session.Send(news);
}
void TellPieces(Session& session) {
    SP_WORLD_DUNGEON_COST_INFO pieces;
    pieces.i32GoodsType = 11;
    pieces.i32UserWorldCost = Of(session).Pieces;
    session.Send(pieces);
}
// All slots go out after a refusal too, so the client can go back to what the server has.
void TellEquipped(Session& session, int result) {
    const ZodiacStones& own = Of(session);
    SP_EQUIP_ZODIACSTONE answer;
    answer.i32Result = result;
    for (int i = 0; i < Kinds; i++) answer.i32EquipZodiacStone[i] = own.Equipped[static_cast<size_t>(i)];
    answer.i32BonusZodiacStone = own.Crest;
    session.Send(answer);
}
void Greet(GameServer&, Session& session) {
    // A copy, because TellStone looks the stones up in a way that can add to the map.
    const std::map<int, int> held = Of(session).Held;
    for (const auto& [stone, count] : held)
        if (count > 0) TellStone(session, stone);
    TellEquipped(session, 0);
    TellPieces(session);
}

// A 0 empties the slot. Stone 205 is of animal 5 and fits slot 4 alone.
bool Fits(const ZodiacStones& own, int slot, int stone) {
    return stone == 0 || (own.Has(stone) && stone % 100 == slot + 1);
}
void Equip(GameServer&, Session& session, const CP_EQUIP_ZODIACSTONE& request) {
    ZodiacStones& own = Of(session);
    const int slot = request.i32EquipType, stone = request.i32EquipZodiacStone;
    const bool isWorn = std::count(own.Equipped.begin(), own.Equipped.end(), stone) != 0;
    // The slot after the twelve is the crest, which can name only a stone that is worn, or none.
    const bool isCrest = slot == Kinds && (stone == 0 || isWorn);
    const bool isFine = isCrest || (slot >= 0 && slot < Kinds && Fits(own, slot, stone));
    if (isCrest) {
        own.Crest = stone;
    } else if (isFine) {
        own.Equipped[static_cast<size_t>(slot)] = stone;
        own.Crest = 0; // the least grade may be another one now
    }
    TellEquipped(session, isFine ? 0 : ENUM_ALL_ERROR_FAILED);
}
void EquipAll(GameServer&, Session& session, const CP_ALL_EQUIP_ZODIACSTONE& request) {
    ZodiacStones& own = Of(session);
    SP_ALL_EQUIP_ZODIACSTONE answer;
    for (int i = 0; i < Kinds; i++) {
        const int stone = request.i32EquipZodiacStone[i];
        // Each slot is judged by itself: a stone that doesn't fit leaves the old one there, and
        // the answer shows what is really worn.
        if (Fits(own, i, stone)) own.Equipped[static_cast<size_t>(i)] = stone;
        answer.i32EquipZodiacStone[i] = own.Equipped[static_cast<size_t>(i)];
    }
    session.Send(answer);
}

// Groups of four, each of one grade. One in three becomes a stone of the next grade.
void Join(GameServer& server, Session& session, const CP_ZODIACSTONE_COMBINE& request) {
    constexpr int Group = 4, LeastToChange = 4, Week = 7 * 24 * 3600;
    // By grade, with nothing for grade 0. A group of grade 1 and one of grade 3 cost 2000 + 4000 =
    // 6000.
    constexpr std::array prices{0, 2000, 3000, 4000, 5000, 6000, 10000};
    ZodiacStones& own = Of(session);
    SP_ZODIACSTONE_COMBINE answer;
    std::map<int, int> used;
    List<int> grades;
    int count = 0, price = 0;
    for (int stone : request.i32CombineIndex) {
        // The list ends at the first 0.
        if (stone == 0) break;
        const int grade = stone / 100;
        // The first of every four sets the grade that the other three must have.
        if (count++ % Group == 0) grades.Add(grade);
        // One of each stays.
        if (grade != grades.Last() || !own.Has(stone) || ++used[stone] >= own.Held[stone])
            answer.i32Result = ENUM_ALL_ERROR_FAILED;
    }
    // Nothing at all, or a group that isn't full, is refused.
    if (count == 0 || count % Group != 0) answer.i32Result = ENUM_ALL_ERROR_FAILED;
    // By now every grade is that of a stone in Held, so it can be used as an index.
    if (answer.i32Result == 0)
        for (int grade : grades) price += prices[static_cast<size_t>(grade)];
    // After an earlier failure the price is still 0, so that failure isn't replaced by the lack of
    // money.
    if (session.Playing->Self->Money < price) answer.i32Result = ENUM_ALL_ERROR_PLAYER_MONEY_LACK;
    if (answer.i32Result != 0) {
        session.Send(answer);
        for (const auto& [stone, lost] : used)
            if (own.Has(stone)) TellStone(session, stone); // the client has put them aside
        return;
    }
    GiveMoney(*session.Playing, -price, 0);
    for (const auto& [stone, spent] : used) own.Held[stone] -= spent;
    for (int i = 0; i < grades.Count(); i++) {
        // One draw in three adds 1 to the grade, but grade 6 stays 6.
        const int grade = std::min(grades[i] + (server.chance.Range(1, 3) == 1), BestGrade);
        const int stone = grade * 100 + server.chance.Range(1, Kinds);
        answer.i32CombineIndex[i] = stone;
        // From grade 4 on the stone isn't held yet: it waits in Redraws with no redraws used until
        // Redraw is asked to keep it.
        if (grade < LeastToChange)
            own.Held[stone]++;
        else
            own.Redraws.Add({own.LastRedraw++, grade, stone, 0, static_cast<int>(server.Clock()) + Week, 1});
    }
    session.Send(answer);
}

void ListRedraws(GameServer& server, Session& session, const CP_REDRAWLIST& request) {
    ZodiacStones& own = Of(session);
    SP_REDRAWLIST answer;
    answer.iType = request.iType;
    if (request.iType == OfZodiac) {
        constexpr int Days = 3 * 24 * 3600;
        // Both gifts count LastRedraw up, so they come once. Whoever has had an entry from joining
        // before gets none. The second has its five redraws behind it and is ready for
        // RedrawByChoice.
        if (own.LastRedraw == 1)                                               // a gift to try it with
            for (const auto& [stone, redraws] : {std::pair(403, 0), {508, 5}}) // the second one by choice
                own.Redraws.Add(
                    {own.LastRedraw++, stone / 100, stone, redraws, static_cast<int>(server.Clock()) + Days, 1});
        // No more are sent than the answer has places for.
        answer.iCount = std::min(own.Redraws.Count(), answer.stRedrawList.Count());
        for (int i = 0; i < answer.iCount; i++) answer.stRedrawList[i] = own.Redraws[i];
    }
    session.Send(answer);
}
void Redraw(GameServer& server, Session& session, const CP_REDRAW& request) {
    constexpr int Keep = 0, Most = 5;
    ZodiacStones& own = Of(session);
    SP_REDRAW answer;
    answer.iActionType = request.iActionType;
    answer.iType = request.iType;
    answer.iRedrawIndex = request.iRedrawUnique;
    auto* one = request.iType == OfZodiac
                    ? own.Redraws.Find([&](const auto& entry) { return entry.iIndex == request.iRedrawUnique; })
                    : nullptr;
    // After five redraws the stone can still be kept, but not changed here.
    if (!one || (request.iActionType != Keep && one->iDrawCount >= Most)) {
        answer.iResult = ENUM_ALL_ERROR_FAILED;
        return session.Send(answer);
    }
    if (request.iActionType != Keep) {
        // The grade stays, and any of the twelve animals may come, also the same one again.
        one->iItemIndex = one->iGrade * 100 + server.chance.Range(1, Kinds);
        one->iDrawCount = one->iDrawCount + 1;
    }
    // Copied before the entry is removed, for the pointer is of no use afterwards.
    const int stone = answer.iItemIndex = one->iItemIndex;
    if (request.iActionType == Keep) {
        // The distance from the start of the list is the position of the entry.
        own.Redraws.RemoveAt(one - own.Redraws.Data());
        own.Held[stone]++;
        TellStone(session, stone);
    }
    session.Send(answer);
}

// After the last redraw the player names three of the same grade.
void RedrawByChoice(GameServer& server, Session& session, const CP_REDRAWSELECT& request) {
    constexpr int Most = 5;
    ZodiacStones& own = Of(session);
    SP_REDRAW answer;
    answer.iActionType = 1;
    answer.iType = request.i32Type;
    answer.iRedrawIndex = request.i32RedrawUnique;
    auto* one = request.i32Type == OfZodiac
                    ? own.Redraws.Find([&](const auto& entry) { return entry.iIndex == request.i32RedrawUnique; })
                    : nullptr;
    // Exactly five, and the choice makes it six, so it can be made once. Redraw then allows
    // nothing but keeping.
    bool fits = one && one->iDrawCount == Most;
    // One wrong stone spoils the whole request. Without an entry the test stops before the pointer
    // is read.
    for (int stone : request.i32SelectedUnique)
        fits = fits && stone / 100 == one->iGrade && stone % 100 >= 1 && stone % 100 <= Kinds;
    if (fits) {
        // Chance picks one of the named stones. It stays in Redraws until it is kept.
        one->iItemIndex = request.i32SelectedUnique[server.chance.Range(0, request.i32SelectedUnique.Count() - 1)];
        one->iDrawCount = one->iDrawCount + 1;
        answer.iItemIndex = one->iItemIndex;
    } else {
        answer.iResult = ENUM_ALL_ERROR_FAILED;
    }
    session.Send(answer);
}

void RaiseSlot(GameServer& server, Session& session, const CP_ZODIAC_UPGRADE& request) {
    ZodiacStones& own = Of(session);
    const int slot = request._i32UpgradeSlot;
    SP_ZODIAC_UPGRADE answer;
    answer._i32UpgradeSlot = slot;
    answer._i32Result = ENUM_ALL_ERROR_FAILED;
    if (slot >= 0 && slot < Kinds) {
        // A reference, so the rise below goes straight into the character's levels.
        int& level = own.Levels[static_cast<size_t>(slot)];
        for (const Table::Row& row : server.world.ClientTable("ZodiacStoneSlotInfo").Rows()) {
            // Looks for the row of this slot and its next level. If the pieces in column 17 can't
            // be paid, no row fits and the answer stays a failure.
            if (row.Int(1) != slot + 1 || row.Int(3) != level + 1 || own.Pieces < row.Int(17)) continue;
            own.Pieces -= row.Int(17);
            // The chance is out of ten million: 2500000 in column 7 is 25 percent. The comparison
            // adds 1 or 0.
            level += server.chance.Range(1, 10'000'000) <= row.Int(7);
            // This says that the try was made and paid, not that the slot rose; the level in the
            // answer shows that.
            answer._i32Result = 0;
            TellPieces(session);
            // The level may have risen, and the row after it would then fit as well and be paid in
            // the same request.
            break;
        }
        answer._i32UpogradeLevel = level;
    }
    session.Send(answer);
}

const Greeting greeting(Greet);
const Answers<Equip, EquipAll, Join, ListRedraws, Redraw, RedrawByChoice, RaiseSlot> requests(Stage::Playing);
} // namespace

} // namespace Server
