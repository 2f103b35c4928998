/*
 * Hides every icon, then fills them from the front with the items that aren't 0.
 */
#include "ui/dungeons/RewardIcons.h"

#include "engine/ui/ShowPart.h"
#include "ui/items/ItemIcon_New.h"

void ShowRewardItems(const List<Ref<ItemIcon_New>>& icons, const List<std::pair<int, int>>& items) {
    for (const Ref<ItemIcon_New>& icon : icons) ShowPart(icon, false);
    int place = 0;
    for (const auto& [item, count] : items) {
        // The place only advances for an item that is shown, so items 5, 0, 7 fill icons 0 and 1
        // without a gap. Items beyond the last icon are dropped.
        if (item == 0 || !icons.Has(place)) continue;
        ShowPart(icons[place], true);
        icons[place++]->SetItemIcon(item, false, count);
    }
}
