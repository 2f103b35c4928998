// Lists what an action has given: currencies first, then items and gems. A press on an item opens its details.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/DialogWindow.h"

class InfinitScroll;
class RectTransform;
class Text;
struct RewardThings;
enum class enum_CostType : int32_t;

class UICon_Confirm_Result : public DialogWindow {
public:
    using UICon::Open;
    using Costs = Dictionary<enum_CostType, uint32_t>;
    struct ItemIndex_Value {
        int _index = 0, _iQtx = 0;
        bool _bBoundType = false;
    };
    // Note: says what the player has given for these things.
    static void Show(const RewardThings& things, const std::string& title, const Costs& costs,
                     const std::string& note = "");
    void Open(const List<ItemIndex_Value>& items, const std::string& Title, const Costs& Dic_CostType_Value,
              const std::string& note);
    void ClickListItem(const Ref<SceneObject>& listItem) override;
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    Ref<InfinitScroll> _infinitScroll;
    Ref<Text> Text_Title, Text_Note;
    Ref<RectTransform> Frame, Shelf;

private:
    void FitTo(int things);

    List<ItemIndex_Value> Lst_Item;
    List<std::pair<enum_CostType, uint32_t>> List_CostType;
};
