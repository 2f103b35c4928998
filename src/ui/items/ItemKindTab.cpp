/*
 * Names the tabs, and appends one for gear kinds that a window's own list lacks.
 */
#include "ui/items/ItemKindTab.h"

#include "game/texts/Words.h"
#include "protocol/GearKinds.h"
#include "tables/items/TextData_ItemInfo.h"

std::string ItemKindTab::Name() const {
    return Label ? Words(Label) : TextData_ItemInfo::GetString_DetailType(Kind);
}
List<ItemKindTab> WithOtherGear(List<ItemKindTab> tabs, const std::function<bool(const GearKind& gear)>& belongs) {
    // The search includes tabs just added, so a kind that occurs twice in gearKinds gets one tab.
    for (const GearKind& gear : gearKinds)
        if (belongs(gear) && std::ranges::find(tabs, gear.Kind, &ItemKindTab::Kind) == tabs.end())
            tabs.Add({nullptr, gear.Kind});
    return tabs;
}
