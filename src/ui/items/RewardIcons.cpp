/*
 * Puts the things of a reward into icons. InShownOrder picks the entries that can be shown,
 * ShowRewardItems spreads them over the icons, and ShowRewardItem draws one, as an item or as a
 * gem.
 */
#include "ui/items/RewardIcons.h"

#include "engine/Log.h"
#include "engine/ui/ShowPart.h"
#include "protocol/enums/Interface.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_Gem.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/dialogs/RewardThings.h"
#include "ui/items/ItemIcon_New.h"

// Gems have a table of their own. No other item has one of its indexes.
static const _TextData_Gem* GemOf(int item) {
    return TextDataHolder::GetTextData_GemInfo().m_dict_Gem.Get(item);
}

// Returns places, not item indexes: if {0, 7, 8} holds two known items, the result is {1, 2}. An
// unknown index is logged, but 0 is skipped silently.
List<int> InShownOrder(const RewardThings& things) {
    List<int> shown;
    for (int i = 0; i < things._iIndexArr.Count(); ++i) {
        const int item = things._iIndexArr[i];
        if (TextDataHolder::GetTextData_ItemInfo().Find(item) || GemOf(item))
            shown.Add(i);
        else if (item != 0)
            Log::Info("ItemInfo 텍스트 데이터에 존재하지 않는 아이템 인덱스 : {}", item);
    }
    return shown;
}

int ShowRewardItems(const List<Ref<ItemIcon_New>>& icons, const RewardThings& things,
                    const List<Ref<SceneObject>>& slots) {
    const List<int> order = InShownOrder(things);
    const int shown = std::min(order.Count(), icons.Count());
    // Goes through all icons, not just the needed ones, so that those left from a longer reward
    // are hidden.
    for (int i = 0; i < icons.Count(); ++i) {
        if (slots.Has(i))
            ShowPart(slots[i], i < shown);
        else
            ShowPart(icons[i], i < shown);
        if (i >= shown) continue;
        const int thing = order[i];
        ShowRewardItem(*icons[i], things._iIndexArr[thing], things._bItemBoundType[thing], things.UpOrCount(thing));
    }
    return shown;
}
// A gem takes its icon and background from its own table, and isBound has no effect on it.
void ShowRewardItem(ItemIcon_New& icon, int item, bool isBound, int stepOrCount) {
    const _TextData_Gem* gem = GemOf(item);
    if (!gem) return icon.SetItemIcon(item, isBound, stepOrCount);
    icon.SetDirectly(gem->strIcon, stepOrCount, AtlasType::BundleIconAtlas);
    icon.SetGradeBg(gem->iRank);
}
