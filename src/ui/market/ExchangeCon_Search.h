// The panel that searches the market for an item by its name, and the settings for searches.
#pragma once

#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class DualHandleSlider;
class Image;
class InfinitScroll;
class InputField;
class ItemIcon_New;
class Text;
enum class ZoneTab : int32_t;

class ListItem_Exchange_SearchName : public ListItem {
public:
    void Set(int index);
    void ClickListItem() override;

    Ref<ItemIcon_New> itemicon;
    Ref<Text> Text_Name;
};

class ExchangeCon_Search : public UICon {
public:
    struct ItemSearchInfo {
        std::string ItemName;
        int itemIndex = 0;
    };

    void Initialize(); // called when the player changes to the other market
    void Open() override;
    void Close() override;
    void OnValueChange(const std::string& str); // lists the items whose names contain that text
    void OnEndEdit(const std::string& str) { OnValueChange(str); }
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ClickListItem(const Ref<SceneObject>& listItem) override;

    Ref<InputField> _inputField;
    Ref<InfinitScroll> _infinitScroll;
    Ref<SceneObject> Obj_Conter_Text; // a message that is shown if nothing was found
    Ref<Text> Text_Conter_Text;
    Dictionary<int, ItemSearchInfo> CanTradeItem; // all items that this market takes, by item index
    List<int> Lst_ItemIndex;                      // the items that were found
    ZoneTab _ZoneTab{};
};

// The enhancement that items must have to be found.
class ExchangeFilter {
public:
    ExchangeFilter();
    int GetMin() const { return _iMinReinforce; } // the lowest and the highest one
    int GetMax() const { return _iMaxReinforce; }

    int _iMinReinforce = 0, _iMaxReinforce;
};

class ExchangeCon_SarchSetting : public UICon {
public:
    void Open() override;
    void Close() override;
    void ClickOK();    // keeps the settings, and asks for the list again
    void ClickReset(); // sets them back, but doesn't keep that yet
    // Items must have one more emblem slot of this shape to be found, or one fewer. shape: from 0
    void ClickMoreSlots(int shape);
    void ClickFewerSlots(int shape);

    ExchangeFilter _ExchangeFilter;
    Ref<DualHandleSlider> _ReinforceSlider;
    List<Ref<Text>> _Text_EmblemCount;          // by shape
    List<Ref<Image>> Button_Fewer, Button_More; // the same

private:
    int Slots() const; // that are asked for, of all shapes together
    void ShowEmblems();
    // How many slots of each shape an item must have; ClickOK passes it on to the searches.
    std::array<int, 4> emblems{};
};
