// The icon of an item in the older windows, with its small marks. It shows an item that the player owns, an item of the
// table with an enhancement step or a count, money, or any picture. Inside of a button the button gets the presses;
// elsewhere a press tells the item's name.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"
#include "ui/items/LifeLeft.h"

class Image;
class ItemLiveData_New;
class ItemMarks;
class Text;
class _TextData_ItemInfo_New;
enum class CostType : int32_t;
enum class MoneyDigits;

enum class OwnMark { None, Worn, OnQuickSlot };

class ItemIcon : public Component {
public:
    void Init(); // empties the icon
    // An item that the player owns. without: a mark to leave out, where all items have it. An item that the table lacks
    // leaves the icon empty.
    void SetItemIcon(const std::shared_ptr<ItemLiveData_New>& liveData, OwnMark without = OwnMark::None,
                     bool bBig = false);
    // An item of the table. upOrCnt: the enhancement step of equipment, the count of anything else; 0 shows nothing.
    // bJob: whether to show for which class it is.
    void SetItemIcon(int index, int upOrCnt, bool bJob);
    void SetMoney(CostType kind, int64_t sum, MoneyDigits digits);
    void SetDirectly(const std::string& sprite, const std::string& text); // any other picture
    void SetGradeBg();                                                    // shows the background of the item's grade
    void SetColor(const Color& color);                                    // tints the picture; white leaves it as it is
    void ButtonCheck();                                                   // takes presses only outside of buttons
    void ClickItemIcon();                                                 // tells the item's name

    Ref<Image> Image_ItemIcon; // takes the presses
    Ref<Image> Image_Job, Image_GradeBg;
    Ref<SceneObject> Image_Equip, Image_Quick, Image_Lock;
    Ref<ItemMarks> _ItemMarks; // those that the icons of newer windows have, too
    Ref<Text> Text_Up;         // the enhancement step, or the count
    Ref<Text> Text_1Day;       // the minutes until the item is gone, in its last hour

    std::shared_ptr<ItemLiveData_New> LiveData;       // null when the player doesn't own the item
    const _TextData_ItemInfo_New* itemInfo = nullptr; // null for money and other pictures
    int UpOrCnt = 0;                                  // the enhancement step, or the count
    std::optional<CostType> Money;                    // empty unless the icon shows money
    bool bBig = false; // shows the large picture of the item, without the background of its grade

    ItemIcon() : Component(Steps::None) {}

protected:
    void Created() override;
    void Enabled() override;

private:
    // Begins anew with that item; false when the table lacks it.
    bool Take(std::shared_ptr<ItemLiveData_New> owned, int index, int upOrCnt);
    void ShowOwnMarks(OwnMark without);
    void ShowTableMarks();
    void ShowJob(); // the sign of the class, if only one can wear the item
    void ShowPicture(const std::string& sprite, bool isBig);
    bool IsInButton() const;

    LifeLabel remainTime;
    Ref<Image> backing; // fills the icon behind the background of the grade
};
