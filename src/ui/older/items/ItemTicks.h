// Items of the bag that the player ticks to delete or sell them together, one by one or a whole grade. The ticks belong
// to the items, not to the cells, so they stay when the cells are filled anew.
#pragma once

#include "ui/older/items/InvenListItem.h"

class Image;
class ItemLiveData_New;
class SceneObject;
class Text;
class _TextData_ItemInfo_New;

class ItemTicks {
public:
    // A group is a grade of equipment (OlderItems::Grade), or NoEquipment: what the window counts as such by Belongs.
    static constexpr int NoEquipment = -1;
    // The window's parts. Marks and Labels have one entry for each group, beginning with NoEquipment.
    struct Parts {
        const List<Ref<::InvenListItem>>& Cells;
        const Ref<Image>& Button;
        const List<Ref<SceneObject>>& Marks;
        const List<Ref<Text>>& Labels;
    };
    // whether an item belongs to the group of things that aren't equipment
    using Belongs = bool (*)(const _TextData_ItemInfo_New& row);
    ItemTicks(::InvenListItem::For deal, const Parts& parts, Belongs isOther)
        : deal(deal), parts(parts), isOther(isOther) {}

    void Clear();
    // Takes the ticks off items that have left the bag or were locked or put on, and shows the others. Call this
    // whenever the cells were filled, and before Chosen after a question was open.
    void Renew();
    void Press(uint64_t unique);
    // ticks the group's items that are in the cells; pressed again, it takes away all ticks of the group
    void PressGroup(int group);
    const std::set<uint64_t>& Chosen() const { return ticked; }

private:
    bool MayGo(uint64_t unique) const;
    bool IsOfGroup(uint64_t unique, int group) const;
    bool CanTick(const ::InvenListItem& cell, int group) const; // whether it shows an item of the group that may go
    bool HasAny(int group) const;                               // whether any cell does

    ::InvenListItem::For deal; // what the player wants to do with the items
    Parts parts;
    Belongs isOther;
    std::set<uint64_t> ticked;
    std::set<int> tickedGroups; // those that were pressed, even if the player has taken away some ticks since
};
