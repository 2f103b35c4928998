// The buffs of clans. Some are bought, others are won at auction and depend on the clan's rank there, and others grow
// by levels.
#pragma once

#include "engine/Containers.h"
#include "protocol/ClanPayments.h"

class _TextData_BangpaBuffInfo {
public:
    int iIndex = 0;
    std::string strName, strIcon, strSimple, strDetail; // strSimple, strDetail: what it does, in short and in full
    int iLimitLevel = 0;                                // the level that the clan needs
    int iBuffAbility = 0, iBuffStat = 0;                // the stat, and how much the buff adds to it
    int iGoodsTypes = 0, iGoodsValue = 0;               // the currency (0: coins, else diamonds) and the price of a day
    int64_t Price(int days) const { return ClanPrice(iGoodsValue, days); }
};
struct BangPaBuff_Stat {
    int iStat = 0, iValue = 0;
};
class TextData_BangpaBuffInfo {
public:
    bool ReadTextData(std::string_view text);
    // The stats that the clan's buffs give at this moment, by buff: those of bought ones, and of those won at auction.
    Dictionary<int, BangPaBuff_Stat> BangpaBuff_StatSet() const;
    Dictionary<int, BangPaBuff_Stat> BangpaBuff_StatSet_Coin() const;
    List<BangPaBuff_Stat> InForce() const; // the stats of both

    Dictionary<int, _TextData_BangpaBuffInfo*> m_dicBangpaBuffInfo;
};

class _TextData_BangpaBuffCoin_Info {
public:
    int iIndex = 0;
    std::string strName, strIcon, strSimple, strDetail; // as above; "#" stands for what each place brings
    std::string Detail() const; // strDetail with that: "최대 체력 증가 (1위 2,000 · 2위 1,000)"
    int iLimitLevel = 0;        // the level that the clan needs to bid
    int iGoodsTypes = 0;        // always 0: the clan bids coins
    int iGoodsValue = 0;        // always 0: the bids make the price
};
class TextData_BangpaBuffCoin_Info {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_BangpaBuffCoin_Info*> m_dicBangpaBuffInfo;
};

// What an auctioned buff gives to the clan that came to a certain rank in its auction.
class _TextData_BangpaBuffRankInfo {
public:
    int _i32StatKey = 0, _i32StatValue = 0; // the stat, and how much is added to it
};
class TextData_BangpaBuffRankInfo {
public:
    bool ReadTextData(std::string_view text);
    bool RankCheck(int _i32Index, int _i32Rank) const { return Return_RankInfo(_i32Index, _i32Rank); } // is there one?
    const _TextData_BangpaBuffRankInfo* Return_RankInfo(int _i32Index, int _i32Rank) const;

    Dictionary<int, Dictionary<int, _TextData_BangpaBuffRankInfo*>> dic_RankBangpaBuff; // by buff and rank
};

// One level of a growing buff.
class _TextData_MunpaSpecialBuffInfo {
public:
    int iIndex = 0, iMunpaBuff_Index = 0; // the row, and the buff
    enum Tab { Normal = 1, OfRaids = 2 };
    int iTab = 0; // the list in which the buff is shown: a Tab; any other number means both lists
    bool IsIn(int tab) const { return iTab == tab || (iTab != Normal && iTab != OfRaids); }
    int iMunpaBuff_Level = 0;
    std::string strMunpaBuff_Name;
    int iMunpaBuff_NeedLevel = 0;                      // the level that the clan needs
    int iMunpaBuff_GoodsType = 0, iMunpaBuff_Cost = 0; // the currency (0: coins, else diamonds) and this level's price
    int64_t Price() const { return ClanPrice(iMunpaBuff_Cost); }
    int iMunpaBuff_Effect = 0, iMunpaBuff_Var = 0; // the stat that is raised, and by how much
    std::string strMunpaBuff_Icon;
    enum { RentedFirst = 1 };
    int iBuffDetailType = 0; // RentedFirst: the clan rents the first level in place of buying it, and can raise it then
    int iBuffMapType = 0;    // not used
    int iRentCostType = 0, iRentCostValue = 0; // the currency, as above, and the price of renting it
    int64_t Rent() const { return ClanPrice(iRentCostValue); }
};
class TextData_MunpaSpecialBuffInfo {
public:
    static constexpr int MaxLevel = 10;

    bool ReadTextData(std::string_view text);
    std::string GetBuffExplain(int id, int lv) const; // what the buff gives at that level, as a text; 0: not raised yet
    const _TextData_MunpaSpecialBuffInfo* Find(int id, int level) const; // null if there is no such buff or level

    Dictionary<int, Dictionary<int, _TextData_MunpaSpecialBuffInfo*>>
        m_dicTextData_MunpaSpecialBuffInfo; // by buff and level
};
