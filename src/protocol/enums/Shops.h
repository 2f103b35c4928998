// Enumerations of shops, draws, the player market and crafting. If several classes have an enumeration of the same
// name, it begins with the name of its class.
#pragma once

#include <cstdint>
#include <iterator>

// What a draw brings.
enum class GachaType : int32_t {
    ZODIAC = 1, // zodiac stones, and also eight stones
    SUHO = 2,
    MAPAE = 3,
    TRANSFORM = 4,
    SERVER = 5,
    PASS = 6,
    ITEM = 7,
    ALCHEMY = 8,
    GEM = 9,
    Emblem = 10,
    Null = 11
};
// The draws that aren't sold in the cash shop, such as those with a ticket. Their results have these numbers in place
// of goods, which have lower ones; a further kind comes last.
namespace DrawWithoutGoods {
constexpr int First = 10'000;
constexpr GachaType Kinds[]{GachaType::ZODIAC, GachaType::SUHO, GachaType::TRANSFORM,
                            GachaType::MAPAE,  GachaType::GEM,  GachaType::Emblem};
constexpr int Last = First + static_cast<int>(std::size(Kinds)) - 1;
} // namespace DrawWithoutGoods

// The money of a price in the cash shop, or what one gets there.
enum class GoodsType_Shop : int32_t {
    Coin = 0,
    Gold = 1,
    Silver = 2,
    Sangpyeongtongbo = 3,
    None = 4,
    Itme = 5,
    Mapaepiece = 6,
    Mileage = 7
};

// The two markets: the server's own, and that of all servers.
enum class ZoneTab : int32_t { Local = 0, World = 1 };

// The events of which the client keeps what the server tells.
enum class enum_EventData : int32_t {
    LoginCheck = 0,
    NewOrReturnMemberAttend = 1,
    EventAttend = 2,
    SevenDaysAttend = 3,
    AccessTime = 4,
    LevelUp = 5,
    Exchange = 6,
    Draw = 7,
    TodaysBuff = 8,
    FirstPayment = 9,
    SevenDayMission = 10,
    NewYearBingo = 11,
    AccumulatePayment = 12,
    PremiumSeasonPass = 13,
    Yutnori = 14,
    NpcSummon = 15,
    RockPaperScissors = 16,
    Roulette = 17,
    NpcContribution = 18,
    PayBack = 19,
    Max = 20
};

// Whether the player gets the attendance rewards for new players, or for those who have come back.
enum class AttendType : int32_t { New = 0, Return = 1, None = 2 };

// Which window a deal belongs to: the newer store, the storage, or the older store.
enum class DealListType : int32_t { NpcShop = 0, Storage = 1, OlderShop = 2 };

// How many of something a player can buy or make: whose purchases are counted, and when counting begins anew.
namespace BuyingLimit {
enum Scope : int32_t { Unlimited = 0, PerAccount = 1, PerServer = 2, PerCharacter = 3 };
enum Period : int32_t { ForEver = 0, Month = 1, Week = 2, Day = 3 };
} // namespace BuyingLimit

// Whether the player takes one of his bought goods, or all.
enum class ItemGainType : int32_t { Single = 0, All = 1 };

// The money that UICon_AllGoods lists, in its order.
enum class enum_AllGoodsType : int32_t {
    Coin = 0,
    Dia = 1,
    FreeDia = 2,
    Mileage = 3,
    Mapae = 4,
    SkillExp = 5,
    Reilc = 6,
    Soulfire = 7,
    ZodiacStoneCost = 8,
    WorldHunt = 9,
    IntegrationWorldHuntGoods = 10,
    FreeDiaLimit = 11,
    Last = 12
};

// The values are bits, which can be combined.
enum class Store : int32_t { Google = 1, Apple = 2, Galaxy = 4, One = 8, Window = 16, None = 32 };

// What a list of chances names. It is one more than the type in the table.
enum class GachaRateType : int32_t {
    NONE = 0,
    ITEM = 1,
    MAPAE = 2,
    PET = 3,
    EIGHTSTONE = 4,
    TRANSFORM = 5,
    GEM = 6,
    EMBLEM = 7
};

// The pages of the market.
enum class ExchangeTab : int32_t { Search = 0, MyExchange = 1, History = 2 };

// Whether equipment or food is made.
enum class MakeType : int32_t { Equipment = 0, Cook = 1 };

// What the show of a draw is about: a draw, a combination, or a result that was drawn again.
enum class SummonType : int32_t { Summon = 0, Synthesis = 1, Redraw = 2 };

// Whether that show may look at first as if there were no good result.
enum class FakeType : int32_t { Yes = 0, No = 1 };

// For whom a stone draws lines. CP_SinSung_Buyeo has other numbers, see NatureRoll.
enum class enum_SinsungType : int32_t { Sinsu = 1, Transform = 2, None = 3 };
