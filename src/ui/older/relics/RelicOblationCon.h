// The panel for offerings ("oblations"). The player offers up to four kinds of tributes at once, pays in coins and gets
// energy.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Animation;
class Image;
class RelicOblationCon;
class Text;

// The grades of offerings in the older window of relics.
enum class RelicClass : int32_t { Normal = 0, Middle = 1, High = 2, Rare = 3, Hero = 4, Legend = 5, All = 6 };

class RelicTributeIcon : public Component {
public:
    void SetIcon(int id); // id: 0 or an unknown tribute empties the icon

    Ref<Image> Image_Tribute, Image_Class; // Image_Class shows the grade by its colour

    RelicTributeIcon() : Component(Steps::None) {}
};

// A kind of tribute that the player owns.
class ListItem_RelicTribute : public Component {
public:
    void SetTribute(int _Id, int _Cnt); // _Cnt: how many aren't offered yet; 0 hides the row
    void ClickListItem();

    Ref<RelicOblationCon> Panel;
    Ref<RelicTributeIcon> TributeIcon;
    Ref<Text> Text_Cnt;
    Ref<SceneObject> Image_Selected;
    Ref<SceneObject> Image_Badge; // shown when the tribute is new
    int ID = 0;                   // the tribute

    ListItem_RelicTribute() : Component(Steps::None) {}
};

// A place for an offered tribute.
class ListItem_RelicOblation : public Component {
public:
    void SetTribute(int _Id, int _Cnt); // _Cnt: how many are offered
    void Minus();                       // one less
    void Clear();
    void ClickListItem();

    Ref<RelicOblationCon> Panel;
    Ref<RelicTributeIcon> TributeIcon;
    Ref<Text> Text_Cnt;
    Ref<Animation> CoverAni;     // flashes when something is put in, or their number changes
    int ID = 0, OblationCnt = 0; // the tribute, 0 if the place is empty; how many of it

    ListItem_RelicOblation() : Component(Steps::None) {}
};

class RelicOblationCon : public Component {
public:
    void SelectInnerTab(int _Select); // _Select: a RelicClass
    void ListSetting();               // lists what the player has of the chosen grade; nothing is offered yet
    // a second press on the same tribute offers one of it
    void SetSelectTribute(const Ref<ListItem_RelicTribute>& _SelectTribute);
    void OlblationListItemClick(const Ref<ListItem_RelicOblation>& _OblationListItem); // takes one of this tribute back
    void AutoResistClick();     // offers as many tributes as possible
    void OblationButtonClick(); // makes the offering
    void SetOblationResult();   // the server has accepted the offering: tells what it has brought
    void TestInit();            // gives this client three of each tribute, once; the server doesn't know them

    List<Ref<SceneObject>> InnerTabButtons;
    List<Ref<SceneObject>> Image_Badge_Relic_GradeTab; // for each tab, whether it has new tributes
    List<Ref<ListItem_RelicTribute>> TributeList;      // the first row is copied when more are needed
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
    void ClearSelectTribute();
    // Offers so many more of the row's tribute. False, with a toast, if that isn't possible.
    bool SetRegist(const Ref<ListItem_RelicTribute>& _Target, int _RegistCount);
    // how many more of this tribute can be offered: limited by what the player owns, by the price and by the energy
    // that he can hold
    int MostOf(int id) const;
    int OfferedOf(int id) const;
    Ref<ListItem_RelicOblation> SlotFor(int id) const; // the place for this tribute; null when all four are taken
    void OblationResultSetting();                      // adds up what is offered, and shows it

    RelicClass CurRelicClass;
    Ref<ListItem_RelicTribute> SelectTribute;
    int64_t OblationCost = 0, OblationResult = 0; // the coins that it costs, the energy that it brings
    bool bTestInit = true;                        // TestInit hasn't been called yet
};
