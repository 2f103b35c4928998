/*
 * Finds out where the monster book needs a red dot, and shows the rewards of monsters and groups.
 * HeldThings goes over the bag once and gives a set, so that IsDue needs just a lookup for a
 * monster. For the display, moneyRewards ties a kind to its currency and its text key. MoneyOf and
 * ShowMonsterReward both read it through FindMoney, so a further currency needs just a new row
 * there.
 */
#include "ui/books/MonsterRewards.h"

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/GameState.h"
#include "protocol/enums/ItemKinds.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_MonsterDogamInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"

std::set<int> MonsterBookDues::HeldThings() {
    const List<int>& taken = TextDataHolder::GetTextData_MonsterDogamInfo().list_monsterItemInfo;
    std::set<int> held;
    for (const auto& [unique, item] : Game().inventoryItems_New) {
        // Items are matched by index, so several stacks of one item give one entry in the set.
        if (item->MayBeSpent() && taken.Contains(item->index)) held.insert(item->index);
    }
    return held;
}
// While a monster is incomplete, holding its item makes it due. Once it is complete, held items no
// longer count, and it is due until its reward is taken.
bool MonsterBookDues::IsDue(const _TextData_MonsterDogamInfo& monster, const std::set<int>& held) {
    return monster.IsComplete() ? !monster.Progress().bReceive : held.contains(monster.iCollection_ItemIndex);
}
bool MonsterBookDues::IsGroupDue(const List<_TextData_MonsterDogamInfo*>& monsters, bool isTaken) {
    // The test for an empty list is needed because all_of is true for a list without elements.
    return !isTaken && !monsters.Empty() &&
           std::ranges::all_of(monsters, [](const auto* monster) { return monster->Progress().bReceive; });
}

namespace {
struct MoneyReward {
    int Kind; // a TableReward
    enum_CostType Money;
    const char* Name; // a text key
};
constexpr MoneyReward moneyRewards[]{{TableReward::Gold, enum_CostType::Gold, "UI.Mail.Goods.Gold"},
                                     {TableReward::Coins, enum_CostType::Coin, "UI.Mail.Goods.Bronze"},
                                     {TableReward::Silver, enum_CostType::Silver, "UI.Mail.Goods.Silver"}};
// The pointer leads into moneyRewards, which lasts as long as the program; null means that the
// kind isn't money.
const MoneyReward* FindMoney(int kind) {
    const auto* found = std::ranges::find(moneyRewards, kind, &MoneyReward::Kind);
    return found != std::end(moneyRewards) ? found : nullptr;
}

void ShowStat(ItemIcon_New& icon, int amount) {
    // Removes the marks of the last item; the picture that this sets is hidden below.
    icon.SetDirectly_Goods(enum_CostType::Coin, 0);
    if (icon.Image_GradeBg)
        icon.Image_GradeBg->SetSprite(UIManager::instance->GetSprite("Ability_Icon", AtlasType::BundleUIAtlas));
    if (icon.Image_ItemIcon) icon.Image_ItemIcon->SetAlpha(0);
    // An amount of 0 or less gives an empty text instead of a number.
    icon.SetDirectly_Text(amount > 0 ? ShortAmount(amount) : "");
}
} // namespace

std::optional<enum_CostType> MoneyOf(int kind) {
    const MoneyReward* reward = FindMoney(kind);
    return reward ? std::optional(reward->Money) : std::nullopt;
}

void ShowMonsterReward(const Ref<ItemIcon_New>& icon, const Ref<Text>& name, int kind, int index, int amount) {
    if (icon->Image_ItemIcon) icon->Image_ItemIcon->SetColor(Color::White); // ShowStat may have made it transparent
    if (const MoneyReward* reward = FindMoney(kind)) {
        icon->SetDirectly_Goods(reward->Money, static_cast<uint32_t>(amount));
        name->SetText(Words(reward->Name));
    } else if (kind == TableReward::Item) {
        icon->SetItemIcon(index, false, amount);
        if (const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(index)) name->SetText(item->GetName(false));
    } else if (kind == TableReward::Stat) {
        ShowStat(*icon, amount);
        name->SetText(TextData_ItemInfo::GetStatData(index));
    }
}
