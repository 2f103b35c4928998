/*
 * Plays a second player by exchanging the same kinds of messages with the server as a real client.
 * Come must succeed first: it signs in, makes a character and loads its map. After that, requests
 * are sent and, where the outcome matters, an answer is awaited. Two things are remembered between
 * calls: the tile, which LoadMap sets and Walk advances, and the worn items, which Shed and Wear
 * keep up to date.
 */
#include "tools/OtherPlayer.h"

#include "game/GameMain.h"
#include "map/StepsBetween.h"
#include "protocol/Castles.h"
#include "protocol/Items.h"
#include "protocol/Login.h"
#include "protocol/PackedValues.h"
#include "protocol/World.h"
#include "protocol/enums/Items.h"
#include "protocol/enums/OperatorOrders.h"
#include "tables/items/TextData_ItemInfo.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
bool IsTaken(const Int3& tile) { // whether this client sees somebody on that tile
    return Game()._FieldObjectManage->_OccupiedManage._OccupiedTile.contains(tile);
}
// Returns the tile if it is free. Otherwise a free one around `middle` for which willDo is true; if there is none, the
// tile itself.
template <typename Rule>
Int3 FreeOr(const Int3& tile, const Int3& middle, Rule willDo) {
    // The search doesn't stop at the first match, so the last fitting tile wins.
    Int3 found = tile;
    if (IsTaken(tile))
        for (const Int3& beside : Game().GetAroundTile(middle))
            if (willDo(beside)) found = beside;
    return found;
}
} // namespace

bool OtherPlayer::Come(const std::string& token, const std::string& name) {
    Name = name;
    CP_Login login;
    login.token = token;
    Send(login);
    // The login's token only buys this second one, with which the character server is entered.
    const auto pass = Await<SP_JWT>();
    if (!pass) return false;
    CP_CharToken entry;
    entry.token = pass->szJWT;
    Send(entry);
    CP_ChannelSelect server;
    server.channelSelect = Game().myChannel;
    Send(server);
    CP_CharCreate character;
    character.Job = ToInt(PCJob::Archer);
    character.Name = name;
    Send(character);
    const auto made = Await<SP_CharCreate>();
    if (!made || made->iResult != 0) return false;
    CP_CharSelect choice;
    choice.dwSelectUnique = made->iCharUnique;
    Send(choice);
    if (!LoadMap()) return false;
    Order(OperatorOrder::GiveCoins, 1'000'000);
    return Settle();
}
void OtherPlayer::Order(int kind, int value, int count, int second) {
    CP_GM_Msg order;
    order.iType = kind;
    order.iIndex = value;
    order.iCnt = count;
    order.iCnt2 = second;
    Send(order);
}
bool OtherPlayer::Warp(int place) {
    CP_Warp warp;
    warp.iWarpIndex = place;
    Send(warp);
    const auto answer = Await<SP_Warp>();
    // The map is awaited only after the server has agreed; after a refusal there would be none to
    // wait for.
    return answer && answer->iResult == 0 && LoadMap();
}
bool OtherPlayer::Follow(int map, int x, int y) {
    Order(OperatorOrder::Warp, map, x, y);
    return LoadMap();
}
bool OtherPlayer::LoadMap() {
    if (!Await<SP_MapLoad>()) return false;
    Send(CP_MapLoad_End());
    const auto arrival = Await<SP_MyAppear>();
    // If the arrival isn't reported, the old tile stays, and Walk would start from there.
    if (arrival) at = arrival->_position;
    return arrival.has_value();
}
bool OtherPlayer::Settle() {
    Send(CP_UI_OPEN());
    return Await<SP_UI_OPEN>().has_value();
}

void OtherPlayer::Walk(int across, int up) {
    Int3 here = PackedValues::TileOf(at);
    const Int3 wanted(here.X + across, here.Y + up);
    const int far = StepsBetween(here, wanted);
    // If the wanted tile is taken, the goal becomes a tile around it that is just as many steps
    // away from the start.
    const Int3 goal = FreeOr(wanted, wanted, [&](const Int3& beside) { return StepsBetween(here, beside) == far; });
    while (here != goal) {
        // One step changes each axis by at most 1: from (0, 0) to (-2, 1) it goes over (-1, 1). A
        // detour must bring the figure closer to the goal, which keeps it from going back and
        // forth; if there is none, it takes the straight step anyway.
        const Int3 straight(here.X + std::clamp(goal.X - here.X, -1, 1), here.Y + std::clamp(goal.Y - here.Y, -1, 1));
        here = FreeOr(straight, here,
                      [&](const Int3& beside) { return StepsBetween(beside, goal) < StepsBetween(here, goal); });
        at = PackedValues::CombineXY(here.X, here.Y);
        CP_Move step;
        step._position = step._TargetPoition = at;
        Send(step);
    }
}
bool OtherPlayer::Shed(int item) {
    const auto* row = Items().Find(item);
    const auto own = All<SP_MyCharacterInfo_New>();
    if (!row || own.Empty()) return false;
    constexpr int Places = ToInt(ItemEquipPos_New::ITEM_POS_MAX);
    // Filled only once, from the newest character info. Later changes are entered by hand, and
    // emptied places stay as 0, so the dictionary is never filled again over them.
    if (worn.Empty())
        for (int place = 0; place < Places; ++place) worn.Set(place, own.Last().u64ItemUnique[place]);
    // 0 means that nothing is worn there. Then no request is sent, and the result is still true.
    const uint64_t unique = std::exchange(worn[row->iItem_EquipLoc], 0);
    CP_Dequip request;
    request.iIndex = item;
    request.u64ItemUnique = unique;
    if (unique != 0) Send(request);
    return true;
}
bool OtherPlayer::Wear(int item) {
    Order(OperatorOrder::GiveItem, item, 1);
    // Shed frees the place first. Settle then waits, so that the message about the new item has
    // arrived before the search below.
    if (!Shed(item) || !Settle()) return false;
    CP_Equip request;
    request.iIndex = item;
    for (const SP_Item& news : All<SP_Item>())
        if (news.item.iIndex == item) request.u64ItemUnique = news.item.i64unique;
    // The row exists here, since Shed returns false for an item without one.
    worn[Items().Find(item)->iItem_EquipLoc] = request.u64ItemUnique;
    Send(request);
    return request.u64ItemUnique != 0;
}
