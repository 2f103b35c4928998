// Which kinds of items each tab of the older window for making items lists.
#pragma once

enum class ItemDetailType : int32_t;

struct KindTab {
    const char* Key; // of the text on its button; null: the tab has no button
    std::set<ItemDetailType> Kinds;
};
const KindTab* TabAt(int main, int detail);     // null when there is no such tab; main: an ItemMakeUIContainer_MainTab
int DetailTabOf(int main, ItemDetailType kind); // the tab below it that lists this kind; 0, the first one, if none does
