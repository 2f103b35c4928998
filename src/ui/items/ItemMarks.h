// The marks on an item's icon that say something about the item wherever it lies, such as that it is damaged or that
// the player can't use it yet. The icons of all windows contain them, those of the older ones too, so a new mark is a
// part here and in content/layout/items/.
#pragma once

#include "engine/Component.h"
#include "engine/Ref.h"

class Image;
class ItemLiveData_New;
class SceneObject;
class Text;
class _TextData_ItemInfo_New;
enum class CornerOf;

// The number in the corner of an item's icon, with its colour: "+3" for the step of equipment, "12" for how many there
// are of anything else. The icons of all windows write it. The first is for what the player owns, and knows the whole
// stack; the second for rewards, offers and a part of a stack. item: null for what is no item.
std::string NumberInCorner(const _TextData_ItemInfo_New& item, const ItemLiveData_New& owned, CornerOf icon);
std::string NumberInCorner(const _TextData_ItemInfo_New* item, int64_t stepOrCount, CornerOf icon);

// Whether the icon of an owned thing has the lock, in all windows. The bag's own record says so, since `item` may be a
// copy from before the player locked it; what doesn't lie in the bag has none.
bool ShowsLock(const ItemLiveData_New& item);

class ItemMarks : public Component {
public:
    // Shows those that fit. item: null for what is no item, which has none. owned: null for an item that nobody owns.
    void Show(const _TextData_ItemInfo_New* item, const ItemLiveData_New* owned);

    // --- After Show, which begins anew with all marks
    // The mark on what is for other classes, also for an item that the player could buy or get. Without this only those
    // that he owns have it: on a reward, or on what a collection takes, it would look as if he couldn't get it.
    void ShowIfForOthers();
    // Hides both marks that are about wearing or using the item, where that doesn't matter.
    void HideWearMarks();

    void CheckUseSign(); // the player's level may have risen: then he can use the item

    Ref<Image> _Image_Damage;
    // The item is for other classes; it needs a higher level or can't be used on this map.
    Ref<Image> Image_Ristricted, Image_NotWearable;
    Ref<SceneObject> Obj_UseLevel; // the box around Text_UseLevel
    Ref<Text> Text_UseLevel;       // from which level the item can be used

    ItemMarks() : Component(Steps::None) {}

protected:
    void Enabled() override;

private:
    void ShowUseSign();

    const _TextData_ItemInfo_New* shown = nullptr;
    bool isOwned = false;
};

// The mark on items in the bag that the player hasn't looked at yet; game/state/NewItems.h decides which these are.
void ShowNewMark(const Ref<Image>& mark, uint64_t item); // hides the mark if the player has seen the item

// The tick on a cell that is chosen together with others. It is made when the cell is ticked for the first time, and
// only hidden and shown after that. TickCell shows it in front of everything else on the cell; the first time it is
// copied from `pattern`.
Ref<SceneObject> TickCell(const Ref<SceneObject>& cell, const Ref<SceneObject>& pattern);
void UntickCell(const Ref<SceneObject>& cell);
