// Potions for life and for energy: they are drunk below the player's limit, and he is told before they run out.
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/Settings.h"
#include "game/items/ItemLiveData_New.h"
#include "game/player/PlayData.h"
#include "game/rules/ItemRules.h"
#include "game/rules/PotionRules.h"
#include "game/state/OwnState.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/Hud.h"
#include "protocol/enums/Interface.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/Sellers.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "world/PC.h"
#include "world/auto/AutoManager.h"
#include "world/field/FieldObjectManage.h"

static uint64_t FindByIndex(int index) {
    for (const auto& [unique, item] : Game().inventoryItems_New)
        if (item && item->index == index) return unique;
    return 0;
}

void AutoManager::SetMainHpItemUnique() {
    MainHpItemUnique = FindByIndex(Game().mainHpIndex);
}

void AutoManager::SetMainMpItemUnique() {
    MainMpItemUnique = FindByIndex(Game().mainMpIndex);
}

// Whoever has better potions in the bag needn't buy any. Empty without them. key: names the potion, how many of it
// there are, and the better one.
static std::string TellOfBetter(const char* key, const _TextData_ItemInfo_New& potion, int count) {
    const auto* better = TextDataHolder::GetTextData_ItemInfo().Find(StrongerThan(potion.iItem_Index));
    if (!better) return {};
    return GameMain::GetTranslationFile(key, List<std::string>{"<ITEM>", "<COUNT>", "<BETTER>"},
                                        {potion.NameInText(), PiecesInText(count), better->NameInText()});
}
// Without potions the character dies or can't use skills, so the player is told why, and where there are more.
std::string AutoManager::GoneText(int potion) {
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(potion);
    if (!row) return {};
    if (const std::string better = TellOfBetter("UI.POTION.GONE_HAS_BETTER", *row, 0); !better.empty()) return better;
    const std::string sellers = SellersOf(potion);
    return GameMain::GetTranslationFile(sellers.empty() ? "UI.POTION.GONE" : "UI.POTION.GONE_SOLD_BY",
                                        List<std::string>{"<ITEM>", "<NPC>"}, {row->NameInText(), sellers});
}
static void TellOfFew(int potion, int count) {
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(potion);
    if (!row) return;
    if (const std::string better = TellOfBetter("UI.POTION.FEW_HAS_BETTER", *row, count); !better.empty())
        return GameScreen::Toast(better);
    const std::string sellers = SellersOf(potion);
    if (sellers.empty()) return;
    GameScreen::Toast(GameMain::GetTranslationFile("UI.POTION.FEW", List<std::string>{"<ITEM>", "<COUNT>", "<NPC>"},
                                                   {row->NameInText(), PiecesInText(count), sellers}));
}

// The best potion of a kind that is sold and fits the player's level; 0 if there is none.
static int BestSold(ItemDetailType kind) {
    const Ref<PC> own = OwnCharacter();
    const _TextData_ItemInfo_New* best = nullptr;
    for (const auto& [index, ware] : TextDataHolder::GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New) {
        const _TextData_ItemInfo_New* item = TextDataHolder::GetTextData_ItemInfo().Find(ware->iNPCShop_ItemIndex);
        if (!own || !item || item->iItem_DetailType != ToInt(kind) || item->iItem_RegistLimitLevel > own->level)
            continue;
        const bool isForCoins = TextData_NPCShopInfo::GetCostType(ware->iNPCShop_PriceType) == enum_CostType::Coin;
        if (isForCoins && (!best || RestoredBy(*item) > RestoredBy(*best))) best = item;
    }
    return best ? best->iItem_Index : 0;
}
void AutoManager::WarnOfEmptyEnergy() {
    constexpr int Empty = 10, Enough = 50; // percent
    const int64_t most = Game()._PlayData->_Stat.MaxMp(),
                  percent = most > 0 ? OwnCharacter()->currentMP * 100 / most : 100;
    if (percent >= Enough) isToldOfEnergy = false;
    if (percent >= Empty || isToldOfEnergy || AutoSkills().Empty()) return;
    const bool hasSome = Game().inventoryItems_New.Contains(MainMpItemUnique);
    if (hasSome && Settings::Convenience_MpPotionAutoUse.IsOn()) return; // a potion is about to be drunk
    // A draw is staged over the whole screen: the warning can wait until the field is seen again.
    if (GameScreen::IsShown(enum_UICon::UICon_Gacha)) return;
    isToldOfEnergy = true;
    if (hasSome) return ToastWords("UI.ENERGY.EMPTY_AUTO_OFF");
    if (StrongerThan(Game().mainMpIndex) != 0) return GameScreen::Toast(GoneText(Game().mainMpIndex));
    const int potion = BestSold(ItemDetailType::MANAPOTION);
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(potion);
    if (row)
        GameScreen::Toast(GameMain::GetTranslationFile("UI.ENERGY.EMPTY", List<std::string>{"<ITEM>", "<NPC>"},
                                                       {row->NameInText(), SellersOf(potion)}));
}

// What the player has used since the last check. When potions are gone without that, he has put them away or sold them,
// and knows it.
namespace {
struct UsedSinceCheck {
    std::set<int> Items;
};
} // namespace
static const int drinksAreKnown =
    ItemRules::ItemUsed.Add([](int item) { OwnState<UsedSinceCheck>().Items.insert(item); });
static bool IsDrunkNow(int potion) {
    return OwnState<UsedSinceCheck>().Items.contains(potion);
}

void AutoManager::DrinkWhenLow() {
    const PC& own = *OwnCharacter();
    const Stat& most = Game()._PlayData->_Stat;
    Drink life{.Potion = Game().mainHpIndex,
               .Held = MainHpItemUnique,
               .Left = lifePotionsLeft,
               .Now = own.currentHP,
               .Most = most.MaxHp(),
               .IsWanted = Settings::Convenience_HpPotionAutoUse,
               .Percent = Settings::Convenience_HpPotionPercent};
    Drink energy{.Potion = Game().mainMpIndex,
                 .Held = MainMpItemUnique,
                 .Left = energyPotionsLeft,
                 .Now = own.currentMP,
                 .Most = most.MaxMp(),
                 .IsWanted = Settings::Convenience_MpPotionAutoUse,
                 .Percent = Settings::Convenience_MpPotionPercent};
    DrinkWhenLow(life);
    DrinkWhenLow(energy);
    OwnState<UsedSinceCheck>().Items.clear();
}
void AutoManager::DrinkWhenLow(Drink& drink) {
    const std::shared_ptr<ItemLiveData_New> held = Game().inventoryItems_New.Get(drink.Held);
    if (!held || held->index != drink.Potion || held->qtx < 1) return LookForMore(drink);
    WarnOfFew(drink, held->qtx);
    if (!drink.IsWanted.IsOn()) return;

    const int setPer = std::min(static_cast<int>(drink.Percent.Read()), 100);
    const int curPer =
        std::min(TruncateToInt<int>(static_cast<float>(drink.Now) / static_cast<float>(drink.Most) * 100), 100);
    if (curPer < setPer && Game().ItemCoolCheck(drink.Potion) && WhyNotDrinkHere(drink.Potion).empty())
        Game().networkMain->UseAutomatically(*held);
}
void AutoManager::LookForMore(Drink& drink) {
    const bool hadSome = drink.Held != 0;
    drink.Held = FindByIndex(drink.Potion);
    if (hadSome && drink.Held == 0 && IsDrunkNow(drink.Potion)) GameScreen::Toast(GoneText(drink.Potion));
}
void AutoManager::WarnOfFew(Drink& drink, int count) {
    const bool wereEnough = drink.Left > FewPotions;
    drink.Left = count;
    if (wereEnough && count <= FewPotions && IsDrunkNow(drink.Potion)) TellOfFew(drink.Potion, count);
}
