// The cash shop: what is bought waits in the locker of the account. What is drawn is shown, but not kept.
#include "game/enums/Shops.h"
#include "protocol/Shops.h"
#include "server/GameServer.h"
#include "server/Player.h"
#include "server/Session.h"
#include "tables/ResultCodes.h"

namespace Server {

void GameServer::ListCashGoods(Session& session, const CP_CashShopInfo&) {
    const CashAccount& account = cashAccounts[session.Account];
    SP_CashShopInfo answer;
    size_t place = 0;
    // Counts above 255 are sent as 255, since each has one byte; goods for which the answer has no
    // place left are skipped.
    for (const auto& [goods, count] : account.Bought)
        if (place < answer.CashShopInfo_Limit.size())
            answer.CashShopInfo_Limit[place++] = {goods, static_cast<uint8_t>(std::min(count, 255)), {}};
    answer.iMileage = account.Mileage;
    answer.bLocker = !account.Locker.empty();
    session.Send(answer);
}

void GameServer::AllowCashGoods(Session& session, const CP_Cash_Confirm& request) {
    constexpr int NotForSale = 377, LimitReached = 379;
    const auto goods = world.InCashShop.find(request.CashShopID);
    SP_Cash_Confirm answer;
    // A Limit of 0 means none. With a limit of 3, somebody who has bought 3 is turned away. This
    // asks about one more piece; BuyCashGoods checks the real count.
    if (goods == world.InCashShop.end())
        answer.Result = NotForSale;
    else if (goods->second.Limit != 0 &&
             cashAccounts[session.Account].Bought[request.CashShopID] >= goods->second.Limit)
        answer.Result = LimitReached;
    session.Send(answer);
}

bool GameServer::HasBought(const Session& session, int goods) const {
    const auto account = cashAccounts.find(session.Account);
    if (account == cashAccounts.end()) return false;
    const auto count = account->second.Bought.find(goods);
    // An entry can be there with a count of 0, because looking it up with [] in AllowCashGoods or
    // BuyCashGoods creates it.
    return count != account->second.Bought.end() && count->second > 0;
}

// Each case checks the whole price before it takes anything, so a refusal for want of means costs
// nothing. The caller hands out the goods only on SUCCESS.
int GameServer::Pay(Session& session, const CashGoods& goods, int count) {
    Player& player = *session.Playing;
    Hero& hero = *player.Self;
    int& mileage = cashAccounts[session.Account].Mileage;
    const int64_t price = int64_t{goods.Price} * count;
    switch (GoodsType_Shop{goods.Currency}) {
    case GoodsType_Shop::Coin:
        if (price > hero.Money) return ENUM_ALL_ERROR_CASH_BUY_ERROR_COST;
        GiveMoney(player, -price, 0);
        return SUCCESS;
    case GoodsType_Shop::Gold: {
        if (price > int64_t{hero.Rubies} + hero.Silver) return ENUM_ALL_ERROR_CASH_BUY_ERROR_COST;
        // Silver is used up first and rubies pay only the rest: a price of 300 with 120 silver
        // costs 180 rubies.
        const int all = static_cast<int>(price), free = std::min(hero.Silver, all), paid = all - free;
        hero.Rubies -= paid;
        SP_Ruby left;
        left.iRuby = hero.Rubies;
        session.Send(left);
        GiveSilver(player, -free);
        // Only the part paid in rubies earns mileage, rounded to the nearest. For 3 pieces at 100
        // with a Mileage of 10 each, 180 rubies of the 300 earn (180 * 10 * 3 + 150) / 300 = 18 of
        // the full 30. The max avoids a division by 0 when the price is 0.
        mileage += static_cast<int>((int64_t{paid} * goods.Mileage * count + price / 2) / std::max<int64_t>(price, 1));
        return SUCCESS;
    }
    case GoodsType_Shop::Mileage:
        if (price > mileage) return ENUM_ALL_ERROR_CASH_BUY_ERROR_COST;
        mileage -= static_cast<int>(price);
        return SUCCESS;
    default: return ENUM_ALL_ERROR_FAILED;
    }
}

void GameServer::BuyCashGoods(Session& session, const CP_BuyCashShop& request) {
    constexpr int MostAtOnce = 100;
    CashAccount& account = cashAccounts[session.Account];
    const auto goods = world.InCashShop.find(request.iCSIDX);
    SP_BuyCashShop answer;
    answer.iCSIDX = request.iCSIDX;
    const bool isMove = goods != world.InCashShop.end() && goods->second.MovesToServer;
    // The first test also guards the others, which read `goods`. A move needs a server that
    // exists; anything else must be a pass, hold items or name a known draw. With 2 bought of a
    // limit of 5, 3 more pass and 4 don't.
    if (goods == world.InCashShop.end() || (isMove && !IsServer(request.iTypeNum)) ||
        (!isMove && !goods->second.IsPass && goods->second.Items.empty() && !world.Draws.count(goods->second.Draw)) ||
        request.iBuyCnt < 1 || request.iBuyCnt > MostAtOnce ||
        (goods->second.Limit != 0 && account.Bought[request.iCSIDX] + request.iBuyCnt > goods->second.Limit))
        answer.iResult = ENUM_ALL_ERROR_FAILED;
    else
        answer.iResult = Pay(session, goods->second, request.iBuyCnt);
    if (answer.iResult == SUCCESS) {
        if (isMove) session.Playing->Self->Channel = request.iTypeNum;
        account.Bought[request.iCSIDX] += request.iBuyCnt;
        // Each piece gets a place of its own, numbered on from LastPlace: after 7, three pieces
        // get 8, 9 and 10. Goods without items leave nothing here.
        for (int i = 0; i < request.iBuyCnt && !goods->second.Items.empty(); ++i)
            account.Locker[++account.LastPlace] = request.iCSIDX;
        SP_MILEAGE mileage;
        mileage.m_iMileage = account.Mileage;
        session.Send(mileage);
    }
    answer.iMileage = account.Mileage;
    session.Send(answer);
    if (answer.iResult == SUCCESS && goods->second.Items.empty() && world.Draws.count(goods->second.Draw))
        DrawFor(session, request.iCSIDX, goods->second);
}

void GameServer::DrawFor(Session& session, int index, const CashGoods& goods) {
    const List<DrawOutcome>& outcomes = world.Draws.at(goods.Draw);
    int all = 0;
    for (const DrawOutcome& outcome : outcomes) all += outcome.Chance;
    SP_Random answer;
    answer.iGroup = goods.Draw;
    answer.iCSID = index;
    for (size_t i = 0; i < answer.RandomIDX.size() && static_cast<int>(i) < goods.Times; ++i) {
        // A draw by weight: with chances of 70, 20 and 10, a roll of 75 leaves 5 after the first
        // outcome and falls below 0 at the second, which is taken.
        int left = chance.Range(1, all);
        for (const DrawOutcome& outcome : outcomes) {
            answer.RandomIDX[i] = outcome.Index;
            if ((left -= outcome.Chance) <= 0) break;
        }
    }
    session.Send(answer);
}

// --- The locker

void GameServer::ListLocker(Session& session, const CP_CashShopLockerList&) {
    SP_CashShopLockerList answer;
    size_t place = 0;
    for (const auto& [unique, goods] : cashAccounts[session.Account].Locker)
        if (place < answer.cashShopLocker.size()) answer.cashShopLocker[place++] = {unique, goods};
    session.Send(answer);
}

// All of them, or none is given.
bool GameServer::HaveRoom(Hero& hero, const std::map<int, int>& items) const {
    // Tries it on the hero himself and then puts his items back, even when all fit; EmptyLocker
    // gives them afterwards.
    const List<OwnedItem> before = hero.Items;
    uint64_t number = accounts.NextItem();
    const bool fits = std::all_of(items.begin(), items.end(), [&](const auto& each) {
        return hero.Take(world.Items.at(each.first), each.second, number++) != nullptr;
    });
    hero.Items = before;
    return fits;
}

// What finds no room stays; the list then tells the client of it.
void GameServer::EmptyLocker(Session& session, const CP_CashShopLockerOut& request) {
    auto& locker = cashAccounts[session.Account].Locker;
    const bool isAll = ItemGainType{request.iType} == ItemGainType::All;
    SP_CashShopLockerOut answer;
    if (!isAll && !locker.count(request.uLockerUnique)) answer.iResult = ENUM_ALL_ERROR_FAILED;
    // An unknown number has set iResult already and skips the loop. With All, entries are given
    // one after another until one doesn't fit: if that is the second of three, the first is given
    // and the other two stay.
    for (auto place = locker.begin(); place != locker.end() && answer.iResult == SUCCESS;) {
        if (!isAll && place->first != request.uLockerUnique) {
            ++place;
            continue;
        }
        const auto& items = world.InCashShop.at(place->second).Items;
        if (!HaveRoom(*session.Playing->Self, items)) {
            answer.iResult = ENUM_ALL_ERROR_ITEM_SHOPBUY_SLOT_ERROR;
            break;
        }
        for (const auto& [item, count] : items)
            GiveItem(*session.Playing, world.Items.at(item), count, accounts.NextItem());
        place = locker.erase(place);
    }
    session.Send(answer);
    if (answer.iResult != SUCCESS) ListLocker(session, {});
}

} // namespace Server
