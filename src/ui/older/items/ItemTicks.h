// Things of the bag that are chosen together, to be deleted or sold: one by one, or by their grade. The ticks belong to
// the things, so they stay where they are put while cells are filled anew.
#pragma once

#include "ui/older/items/InvenListItem.h"

class Image;
class ItemLiveData_New;
class SceneObject;
class Text;
class _TextData_ItemInfo_New;

class ItemTicks {
public:
    // What a window has for it. The marks and labels are those of the groups, from OlderItems::NoEquipment on.
    struct Parts {
        const List<Ref<::InvenListItem>>& Cells;
        const Ref<Image>& Button;
        const List<Ref<SceneObject>>& Marks;
        const List<Ref<Text>>& Labels;
    };
    using Belongs = bool (*)(const _TextData_ItemInfo_New& row); // to the group of what is no equipment
    ItemTicks(::InvenListItem::For deal, const Parts& parts, Belongs isOther)
        : deal(deal), parts(parts), isOther(isOther) {}

    void Clear();
    // Whenever cells were filled. What has left the bag, was locked or put on meanwhile has no tick any more.
    void Show();
    void Press(uint64_t unique);
    void PressGroup(int group); // ticks what is in view; takes the ticks away wherever they are
    const std::set<uint64_t>& Chosen() const { return ticked; }

private:
    bool MayGo(uint64_t unique) const;
    bool IsOfGroup(uint64_t unique, int group) const;

    ::InvenListItem::For deal; // what is to become of them
    Parts parts;
    Belongs isOther;
    std::set<uint64_t> ticked;
};
// Enhanced things and those above this grade are asked about twice.
bool IsDear(const ItemLiveData_New& item, int lastPlainGrade);
