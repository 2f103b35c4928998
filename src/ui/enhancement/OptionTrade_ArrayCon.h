// The window in which the player chooses one of several drawn sets of options. The sets appear one after the other
// beside the item's present options.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class Image;
class ListItem_Trade;
class Text;
class UpgradeCon_OptionTrade;

// One set of options, with a title.
class Set_ListItem_Trade : public Component {
public:
    Ref<Text> Text_Title;
    List<Ref<ListItem_Trade>> listItem_Trades;
    Ref<SceneObject> Effect, SelectEffect; // Effect: when the set appears; SelectEffect: marks the chosen set

    Set_ListItem_Trade() : Component(Steps::None) {}
};

class OptionTrade_ArrayCon : public UICon {
public:
    using UICon::Open;
    void Open(const Ref<UpgradeCon_OptionTrade>& optionTrade); // closes at once if optionTrade has no item
    void Close() override;
    // Only chooses a set, in spite of its name: its place in list_ArrayTrade, or OptionTrade::OldLines.
    // Works once all sets are visible.
    void SaveArr(int place);
    void ClickConfirmation(); // asks the server to keep the chosen set
    void Temp_UIOff();        // highlights the chosen set for a moment, then closes

    Ref<SceneObject> _Obj_Panel;
    Ref<Set_ListItem_Trade> My_ListItem_Trade; // the item's present options
    List<Ref<Set_ListItem_Trade>> list_ArrayTrade;
    Ref<Image> Button_Click;
    Ref<UpgradeCon_OptionTrade> upgradeCon_OptionTrade;

private:
    const Ref<Set_ListItem_Trade>& SetOf(int place) const; // place: as in SaveArr
    List<Ref<Set_ListItem_Trade>> AllSets() const;         // the present options come first
    void ListClear();
    void ShowChoice();
    Routine ArrayStart();
    Routine UIOff();

    std::optional<int> chosen; // a place, as in SaveArr
    bool areAllThere = false;  // all sets are visible, so the player can choose
};
