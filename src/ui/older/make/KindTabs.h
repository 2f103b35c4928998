// Which kinds of items stand on which tab of the older window for making things.
#pragma once

enum class ItemDetailType : int32_t;

struct KindTab {
    const char* Key; // none: it has no button
    std::set<ItemDetailType> Kinds;
};
const KindTab* TabAt(int main, int detail); // null without one; the main tabs are those of ItemMakeUIContainer_MainTab
int DetailTabOf(int main, ItemDetailType kind);
