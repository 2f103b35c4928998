/*
 * Words the messages for when something can't be paid. The ShortageText functions and
 * ClanShortageText differ in where the name and the amount held come from, and all end in
 * ShortageOf, which puts the sentence together. LackText instead adds where an item can be found.
 */
#include "ui/framework/looks/Shortage.h"

#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "tables/quests/Sellers.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/ClanMoney.h"
#include "ui/framework/looks/PriceLook.h"

// amounts: "3 / 5"
static std::string ShortageOf(const std::string& goods, const std::string& amounts, const char* words) {
    // Null words choose the general sentence, with the goods put in for <COST>.
    const std::string why = words ? Words(words) : GameMain::GetTranslationFile("SYSTEM.NOT.ENOUGHT", "<COST>", goods);
    // Names the goods in the brackets only if the sentence doesn't: "Not enough coins (3 / 5)",
    // but "Too poor (coins 3 / 5)".
    return fmt::format("{} ({}{})", why, Contains(why, goods) ? "" : goods + " ", amounts);
}
std::string ShortageText(const std::string& goods, int64_t needed, int64_t held, const char* words) {
    return ShortageOf(goods, PriceLook::HeldOfNeeded(held, needed), words);
}
std::string ShortageText(enum_CostType currency, int64_t needed, const char* words) {
    UIManager& windows = *UIManager::instance;
    return ShortageOf(windows.GetName_Goods(currency),
                      PriceLook::HeldOfNeeded(windows.GetValueOfPriceType(currency), needed, currency), words);
}
std::string ClanShortageText(enum_CostType currency, int64_t needed, const char* words) {
    // Anything but Coin is called diamonds, which matches the amount that HeldByClan gives.
    const char* goods = currency == enum_CostType::Coin ? "UI.MUNPA.GOODS.COIN" : "UI.MUNPA.GOODS.DIA";
    return ShortageOf(Words(goods), PriceLook::HeldOfNeeded(HeldByClan(currency), needed, currency), words);
}
std::string LackText(int item, const char* words) {
    const std::string sources = WhereFrom(item);
    // The second line appears only if WhereFrom finds a source, so no heading stands there without
    // one.
    return Words(words) + (sources.empty() ? "" : "\n" + NamedText(Words("UI.Item.Detail.Acquire.Way"), sources));
}
void ToastShortage(enum_CostType currency, int64_t needed, const char* words) {
    GameScreen::Toast(ShortageText(currency, needed, words));
}
