// Offerings: up to four kinds of tributes are given at once, for energy and a price in coins.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class RelicOblationCon;
class Text;
enum class RelicClass : int32_t;

class RelicTributeIcon : public Component {
public:
    void SetIcon(int id); // 0 or an unknown one: empty

    Ref<Image> Image_Tribute, Image_Class; // the second in the colour of its grade

    RelicTributeIcon() : Component(Steps::None) {}
};

// A kind of tribute that the player has.
class ListItem_RelicTribute : public Component {
public:
    void SetTribute(int _Id, int _Cnt); // how many are left; none hides it
    void ClickListItem();

    Ref<RelicOblationCon> Panel;
    Ref<RelicTributeIcon> TributeIcon;
    Ref<Text> Text_Cnt;
    Ref<SceneObject> Image_Selected, Image_Badge; // chosen; new
    int ID = 0;

    ListItem_RelicTribute() : Component(Steps::None) {}
};

// One that is offered.
class ListItem_RelicOblation : public Component {
public:
    void SetTribute(int _Id, int _Cnt);
    void Minus();
    void Clear();
    void ClickListItem();

    Ref<RelicOblationCon> Panel;
    Ref<RelicTributeIcon> TributeIcon;
    Ref<Text> Text_Cnt;
    int ID = 0, OblationCnt = 0;

    ListItem_RelicOblation() : Component(Steps::None) {}
};

class RelicOblationCon : public Component {
public:
    void SelectInnerTab(int _Select);                                                  // RelicClass
    void SetSelectTribute(const Ref<ListItem_RelicTribute>& _SelectTribute);           // once more offers one of it
    void OlblationListItemClick(const Ref<ListItem_RelicOblation>& _OblationListItem); // takes one back
    void AutoResistClick();                                                            // as much as goes
    void OblationButtonClick();
    void SetOblationResult();  // the server has taken them
    static void ShowOffered(); // the same, shown or not

    List<Ref<SceneObject>> InnerTabButtons;
    List<Ref<SceneObject>> Image_Badge_Relic_GradeTab; // by tab: it has new ones
    List<Ref<ListItem_RelicTribute>> TributeList;      // the first is copied for more
    List<Ref<ListItem_RelicOblation>> OblationList;
    Ref<SceneObject> TributeDetailInfoCon, TributeEffectlInfoCon;
    Ref<Text> TributeNameText, TributeInfoText, OblationInfoText, OblationCostText, OblationResultText;
    Ref<RelicTributeIcon> TributeIcon;
    Ref<Image> OblationButton;

    RelicOblationCon();

protected:
    void Enabled() override;

private:
    void SetBadge();
    void ListSetting();
    void ClearSelectTribute();
    bool SetRegist(const Ref<ListItem_RelicTribute>& _Target, int _RegistCount);
    int MostOf(int id) const; // by what the player has, can pay and can still hold
    int OfferedOf(int id) const;
    Ref<ListItem_RelicOblation> SlotFor(int id) const; // where it is offered, else the first free one; or none
    void OblationResultSetting();

    RelicClass CurRelicClass;
    Ref<ListItem_RelicTribute> SelectTribute;
    int64_t OblationCost = 0, OblationResult = 0;
};
