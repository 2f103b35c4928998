// Measures what hunting brings, for comparison with docs/curve.md. Commands for driver scripts:
//
//     gains 180       after so many seconds, prints how long a level takes, how many coins an hour brings, and in how
//                     many hours the character can afford its next weapon
//     gains begin     starts measuring now; the next "gains" counts from here, whatever the script does in between
//
// Coins also include what shops would pay for the items in the bag. So found items count, and used potions, too.
#include "engine/Clock.h"
#include "engine/Driver.h"
#include "game/items/ItemLiveData_New.h"
#include "game/player/PlayData.h"
#include "protocol/enums/Items.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_ExpInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "tools/DriverWords.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

#include <limits>

namespace {

struct Standing {
    int Level = 0;
    double Exp = 0, Coins = 0, At = 0;

    static Standing Now() {
        Standing now{OwnCharacter()->level, Game()._PlayData->_Stat._expPoint, static_cast<double>(Game().money),
                     Clock::ExactRealTime()};
        for (const auto& [unique, item] : Game().inventoryItems_New)
            now.Coins += static_cast<double>(ItemRules::SoldFor(*item, item->qtx));
        return now;
    }
};
double NeededAt(int level) {
    const auto* row = TextDataHolder::GetTextData_ExpInfo().m_dicTextData_ExpInfo.Get(level);
    return row ? static_cast<double>(row->iExp_NeedExp) : 0;
}

// The price of the next weapon that the character is still too young for. It is the same for each class. 0: there is
// none.
double NextWeapon() {
    int level = std::numeric_limits<int>::max(), price = 0;
    for (const auto& [index, goods] : TextDataHolder::GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New) {
        const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(goods->iNPCShop_ItemIndex);
        if (!row || !row->IsEquipment() || row->iItem_EquipLoc != ToInt(ItemEquipPos_New::ITEM_POS_WEAPON) ||
            !row->IsAboveOwnLevel() || row->iItem_UseLimitLevel >= level)
            continue;
        level = row->iItem_UseLimitLevel;
        price = goods->iNPCShop_Price;
    }
    return price;
}

std::optional<Standing> countedFrom; // empty while nothing is counted
std::optional<std::string> CountGains(double seconds) {
    if (!countedFrom) countedFrom = Standing::Now();
    if (Clock::ExactRealTime() < countedFrom->At + seconds) return std::nullopt;
    const Standing now = Standing::Now(), before = *std::exchange(countedFrom, {});
    double exp = now.Exp - before.Exp;
    for (int level = before.Level; level < now.Level; level++) exp += NeededAt(level);
    const double hours = (now.At - before.At) / 3600, coins = (now.Coins - before.Coins) / hours;
    fmt::print("Level {}: {:.1f} minutes for a level, {:.0f} coins of an hour, {:.1f} hours for the next weapon\n",
               before.Level, exp > 0 ? NeededAt(before.Level) / exp * hours * 60 : 0, coins,
               coins > 0 ? NextWeapon() / coins : 0);
    std::fflush(stdout); // keeps the line in order with those of the log
    return "";
}

const bool gainsAdded = [] {
    Driver::AddCommand("gains", [](const List<std::string>& words) -> std::optional<std::string> {
        constexpr int UsualSeconds = 60;
        const bool isAnybodyThere = OwnCharacter() != nullptr;
        if (!isAnybodyThere) return "there is nobody";
        if (DriverWords::At(words, 0) != "begin") return CountGains(DriverWords::NumberAt(words, 0, UsualSeconds));
        countedFrom = Standing::Now();
        return "";
    });
    return true;
}();

} // namespace
