// Shows several drawn sets of options beside those that the item has, one after the other, and lets the player take
// one.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class Image;
class ListItem_Trade;
class Text;
class UpgradeCon_OptionTrade;

// One set of options.
class Set_ListItem_Trade : public Component {
public:
    Ref<Text> Text_Title;
    List<Ref<ListItem_Trade>> listItem_Trades;
    Ref<SceneObject> Effect, SelectEffect; // it appears; it is chosen

    Set_ListItem_Trade() : Component(Steps::None) {}
};

class OptionTrade_ArrayCon : public UICon {
public:
    static constexpr int OldLines = -1;

    using UICon::Open;
    void Open(const Ref<UpgradeCon_OptionTrade>& optionTrade); // closes at once when that has no item
    void Close() override;
    void SaveArr(int arrangement); // chooses a set, or the old lines, when all are there
    void ClickConfirmation();
    void Temp_UIOff(); // closes, but shows what was chosen once more

    Ref<SceneObject> _Obj_Panel;
    Ref<Set_ListItem_Trade> My_ListItem_Trade; // as it is
    List<Ref<Set_ListItem_Trade>> list_ArrayTrade;
    Ref<Image> Button_Click;
    Ref<UpgradeCon_OptionTrade> upgradeCon_OptionTrade;

private:
    const Ref<Set_ListItem_Trade>& SetOf(int arrangement) const;
    void ListClear();
    void ShowChoice();
    Routine ArrayStart();
    Routine UIOff();

    std::optional<int> chosen;
    bool areAllThere = false; // nothing is chosen before
};
