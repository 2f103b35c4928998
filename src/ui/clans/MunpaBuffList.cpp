/*
 * Fills a scrolling list with the buffs of one kind and handles the purchase of their levels.
 * SetList collects the buffs' numbers and tells the scroll list how many there are; SetListItem
 * then turns a place in the list into a buff for its row. BuffUpgrade finds the next level, checks
 * the player's right, the clan's level and its money, and sends the order only after the player
 * has agreed to the price. What the clan holds is read from the game's state each time, so the
 * list keeps nothing but the numbers.
 */
#include "ui/clans/MunpaBuffList.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/records/ClanBuffs.h"
#include "game/texts/StatFuntion.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/TextData_BangpaBuffInfo.h"
#include "ui/buffs/EffectSources.h"
#include "ui/clans/ListItem_Munpa_Buff.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/looks/ClanMoney.h"
#include "ui/framework/looks/Shortage.h"

COMPONENT(MunpaNormalBuffList, UICon, FIELDS(_InfinitScroll, Text_BuffList, Text_BuffValList), ACTIONS())

static const TextData_MunpaSpecialBuffInfo& Buffs() {
    return TextDataHolder::GetTextData_MunpaNormalBuffInfo();
}

MunpaNormalBuffList::MunpaNormalBuffList() : MunpaBuffList(_TextData_MunpaSpecialBuffInfo::Normal) {}
MunpaRaidBuffList::MunpaRaidBuffList() : MunpaBuffList(_TextData_MunpaSpecialBuffInfo::OfRaids) {}

void MunpaBuffList::SetList() {
    _List_BuffIndex.Clear();
    // The row of level 1 decides whether a buff belongs to this list; a buff without such a row is
    // left out. The numbers must be complete before the scroll list is refreshed, since
    // SetListItem looks them up by place.
    for (const auto& [index, levels] : Buffs().m_dicTextData_MunpaSpecialBuffInfo)
        if (const auto* first = levels.Get(1); first && first->IsIn(tab)) _List_BuffIndex.Add(index);
    _InfinitScroll->RefreshListItem(_List_BuffIndex.Count(), true);
    ShowSum();
}
void MunpaBuffList::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const Ref<ListItem_Munpa_Buff> row = listItem.As<ListItem_Munpa_Buff>();
    if (!row) return;
    row->ListArr = listArr;
    // A place outside the list leaves the row's content as it was.
    if (_List_BuffIndex.Has(listArr)) row->SetBuff(*this, _List_BuffIndex[listArr]);
}
void MunpaBuffList::ShowSum() {
    std::string names, values;
    // Both texts get one line break for each stat, so a name and its amount stand on the same line
    // of their columns. The sum isn't limited to this list's kind of buff.
    for (const auto& [stat, sum] : AdditionalEffects::OfClan()) {
        const auto [name, unit] = NameAndUnit(stat);
        names += name + "\n";
        values += StatInColumn(sum, unit) + "\n";
    }
    Text_BuffList->SetText(names);
    Text_BuffValList->SetText(values);
}

int MunpaBuffList::HeldLevel(int id) {
    const auto buff = Game().dicMunpaBuff.Get(id);
    // Levels outside the range are cut to it: -1 becomes 0, and anything above MaxLevel becomes
    // MaxLevel.
    return buff ? std::clamp(buff->i32BuffLevel, 0, TextData_MunpaSpecialBuffInfo::MaxLevel) : 0;
}

std::string MunpaBuffList::WhyNot(int neededLevel, int64_t price, enum_CostType currency) {
    // The clan's level is checked before its money, so a clan that lacks both reads only about the
    // level. Holding exactly the price is enough: 500 held for a price of 500 gives the empty
    // text.
    if (Game().munpa_Level < neededLevel) return Words("MunpaNormalBuffList.BuffUpgrade.200.85");
    if (HeldByClan(currency) >= price) return "";
    return ClanShortageText(currency, price,
                            currency == enum_CostType::Gold ? "MunpaNormalBuffList.BuffUpgrade.219.89"
                                                            : "MunpaNormalBuffList.BuffUpgrade.209.89");
}

void MunpaBuffList::BuffUpgrade(int id) {
    if (!UICon_Munpa::May(ClanRight::RaiseTechniques)) return;
    const auto held = Game().dicMunpaBuff.Get(id);
    const int level = HeldLevel(id) + 1;
    // At MaxLevel the next level would lie outside the table, so no row is looked up and the
    // method ends without a message.
    const auto* row = level <= TextData_MunpaSpecialBuffInfo::MaxLevel ? Buffs().Find(id, level) : nullptr;
    if (!row) return;
    const enum_CostType currency = ClanCurrency(row->iMunpaBuff_GoodsType);
    const std::string whyNot = WhyNot(row->iMunpaBuff_NeedLevel, row->Price(), currency);
    if (!whyNot.empty()) return GameScreen::Refuse(whyNot);
    // A buff that the clan doesn't have gets level 1 here and is bought; one held at level 1 gets
    // level 2 and is raised. For a buff with an end time, the question adds a line that it works
    // only while rented.
    const bool isRented = held && held->EndsAt != 0, isRaised = level > 1;
    AskForClanMoney(
        Words(isRaised ? RaiseWord : BuyWord), row->Price(), currency,
        row->strMunpaBuff_Name +
            Words(isRaised ? "MunpaNormalBuffList.BuffUpgrade.225.134" : "MunpaNormalBuffList.BuffUpgrade.227.134") +
            (isRented ? "\n" + Words("UI.MUNPA_RAID_BUFF.WORKS_WHILE_RENTED") : ""),
        [id](bool confirm) {
            if (confirm) Game().networkMain->MunpaBuffUpgrade(id);
        });
}
