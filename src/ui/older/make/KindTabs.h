// Which kinds of items each tab of the older window for making items lists.
#pragma once

enum class ItemDetailType : int32_t;

struct KindTab {
    std::string Name() const; // the text on its button

    const char* Key; // of that text; null: the name of its kind
    std::set<ItemDetailType> Kinds;
    bool HasButton = true;
};
const KindTab* TabAt(int main, int detail);     // null when there is no such tab; main: an ItemMakeUIContainer_MainTab
int DetailTabOf(int main, ItemDetailType kind); // the tab below it that lists this kind; 0, the first one, if none does
