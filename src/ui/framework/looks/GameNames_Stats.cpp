#include "game/texts/GameNames.h"

#include "engine/TextTools.h"
#include "game/Localization.h"

// The name of an item option, by the name of its member or else its number.
std::string GameNames::GetItem_Option_Translate(int statIndex) {
    if (statIndex == 0) return "";
    std::string member = ReplaceAll(EnumName(static_cast<Item_Option>(statIndex)), "ITO_", "");
    return Localization::Translate("Data.Item.ItemOption." + member) + "+";
}
