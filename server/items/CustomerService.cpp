// Coupons of the customer service, which bring lost items back. On this server, every character counts as having lost
// one of each item that the coupon is for and whose level it has reached.
#include "protocol/ServiceCoupons.h"
#include "protocol/Shops.h"
#include "server/Feature.h"
#include "server/items/Bag.h"
#include "tables/ResultCodes.h"

namespace Server {

namespace {
constexpr int NoCoupon = -1;
struct Recovery {
    // The coupon itself stays in the bag until an item has come back.
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns;
    int Coupon = NoCoupon;        // the ServiceCoupon that is being used
    std::map<uint64_t, int> Lost; // the listed items, by the numbers that the list gives them
};

bool IsOfCoupon(const ItemKind& kind, int coupon) {
    // Lost guardians and transforms come back as scrolls that call them.
    constexpr int TransformScroll = 2055, GuardianScroll = 2053;
    if (coupon == ServiceCoupon::Transforms) return kind.Index == TransformScroll;
    if (coupon == ServiceCoupon::Guardians) return kind.Index == GuardianScroll;
    return ServiceCoupon::ForEquipment(ItemDetailType{kind.Kind}, kind.Rank) == coupon;
}

// The item for a ServiceCoupon; null when the player has none, or when there is no such coupon.
const OwnedItem* FindCoupon(Hero& hero, const World& world, int coupon) {
    const bool isKnown = coupon >= 0 && coupon < static_cast<int>(ServiceCoupon::Items.size());
    return isKnown ? FreeItemFor(hero, world, ServiceCoupon::Items[static_cast<size_t>(coupon)]) : nullptr;
}
void UseCoupon(GameServer& server, Session& session, const CP_USE_CS_COUPON& request) {
    Hero& hero = *session.Playing->Self;
    SP_USE_CS_COUPON answer;
    answer._i32Type = request._i32Type;
    if (!FindCoupon(hero, server.world, request._i32Type)) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    hero.Of<Recovery>() = {.Coupon = request._i32Type};
    session.Send(answer);
}

// Lists lost items, those for the character's own class first, and of these the highest.
void ListLost(GameServer& server, Session& session, const CP_CONTROL_CS_COUPON_PAGE& request) {
    const Hero& hero = *session.Playing->Self;
    Recovery& own = session.Playing->Self->Of<Recovery>();
    constexpr int PageSize = 7;
    constexpr int FirstUnique = 1'000'000; // higher than the numbers of items that the character owns
    const bool isOfAllKinds = request._i32DType < 0;
    std::vector<int> lost;
    for (const auto& [index, kind] : server.world.Items)
        if (IsOfCoupon(kind, own.Coupon) && hero.Level >= kind.Level &&
            (isOfAllKinds || kind.Kind == request._i32DType))
            lost.push_back(index);
    const auto rank = [&](int index) {
        const ItemKind& kind = server.world.Items.at(index);
        return std::pair(!kind.IsFor(hero.Job), -kind.Level);
    };
    std::ranges::stable_sort(lost, {}, rank);
    SP_CONTROL_CS_COUPON_PAGE answer;
    // The answer contains all pages up to the wanted one, as far as it has room.
    const int lastPage = answer._List_CSItem.Count() / PageSize - 1,
              page = std::clamp(int{request._i32Page}, 0, lastPage);
    const size_t wanted = static_cast<size_t>(page + 1) * PageSize;
    const bool hasMore = page < lastPage && lost.size() > wanted;
    int64_t place = 0;
    for (const int index : lost) {
        if (place == static_cast<int64_t>(wanted)) break;
        ItemInfo_New& item = answer._List_CSItem[place++];
        item.iIndex = index;
        item.i64unique = FirstUnique + index;
        item._ui32Count = 1;
        own.Lost[static_cast<uint64_t>(item.i64unique)] = index;
    }
    session.Send(answer, place == 0 ? ENUM_ALL_ERROR_CS_COUPONE_PAGE_COUPON_LIST_NULL
                         : hasMore  ? SUCCESS
                                    : ENUM_ALL_ERROR_CS_COUPONE_PAGE_COUPON_LIST_END);
}

// The listed item that the client names, or 0. Guardians and transforms are named by the index of their scroll, all
// other items by their number in the list.
int ItemToRecover(const Recovery& own, uint64_t named) {
    const bool isSpirit = own.Coupon == ServiceCoupon::Transforms || own.Coupon == ServiceCoupon::Guardians;
    for (const auto& [unique, item] : own.Lost)
        if (isSpirit ? item == static_cast<int>(named) : unique == named) return item;
    return 0;
}
void GiveBack(GameServer& server, Session& session, const CP_RESTORE_CS_ITEM& request) {
    Player& player = *session.Playing;
    Recovery& own = player.Self->Of<Recovery>();
    SP_RESTORE_CS_ITEM answer;
    const int item = ItemToRecover(own, request._ui64Unique);
    const bool isOfCoupon = item != 0 && request._i32Type == own.Coupon;
    const OwnedItem* coupon = isOfCoupon ? FindCoupon(*player.Self, server.world, own.Coupon) : nullptr;
    if (coupon) {
        Spend(player, coupon->Index, 1);
        HandItem(player, server.world.Items.at(item), 1);
    } else {
        answer._i32Result = ENUM_ALL_ERROR_FAILED;
    }
    own.Coupon = NoCoupon;
    session.Send(answer);
}

const Answers<UseCoupon, ListLost, GiveBack> requestsOfCustomerService(Stage::Playing);
} // namespace

} // namespace Server
