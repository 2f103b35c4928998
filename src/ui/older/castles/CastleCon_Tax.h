// A page of the older window of castles. It shows who holds each castle, how often it was defended, its taxes, and its
// four buildings.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class Text;

class ListItem_CastleCon_Tax : public Component {
public:
    void ClickListItem();

    Ref<Image> Image_Castle, Image_Munpa;
    Ref<Text> Text_Catle_Name, Text_Catle_State, Text_OwnerMunpa, Text_Tax;
    Ref<SceneObject> Image_Selected;
    int iCastleID = 0;

    ListItem_CastleCon_Tax() : Component(Steps::None) {}
};

class CastleCon_Tax : public Component {
public:
    enum class enum_CastleBuffType { SinMol, GongJak, Asur, YuenMu };

    void Open();
    void Close();

    void CastleInfoResult(); // called when the castles are known
    void MunpaInfoResult();  // shows how much money the clan has

    // --- Presses
    void ClickListItem(int iCastleID); // shows that castle
    void Click_ManageMent();           // opens the page of the buildings, or closes it
    void Click_ManageMent(bool IsOn);
    void Click_ManageMent_Item(enum_CastleBuffType Type); // shows that building
    void Click_Upgrade();

    List<Ref<ListItem_CastleCon_Tax>> listItem_CastleCon_Taxes;
    Ref<Text> Text_CastleName, Text_DefenseCount, Text_MunpaName, Text_TradeTax, Text_LocalTax;
    Ref<Text> Text_SinMul, Text_GongJak, Text_Asur, Text_YuenMu; // the levels of the buildings
    Ref<Text> Text_Reward_Win_Gold, Text_Reward_Win_Money, Text_Reward_KeepWin_Gold, Text_Reward_KeepWin_Money;
    Ref<SceneObject> CastleCon_Tax_ManageMent; // the page with the buildings
    Ref<Text> Text_Munpa_Gold, Text_Munpa_Money, Text_BuildingItem_Value;
    Ref<Text> Text_Level_SinMul, Text_Level_Gongjak, Text_Level_Asur, Text_Level_YuenMu;
    List<Ref<SceneObject>> Image_Selected_Building;
    Ref<Text> Text_Level_Selected, Text_EffectLevel_Currunt, Text_EffectLevel_After;
    Ref<Text> Text_UpgradePrice_Gold, Text_UpgradePrice_Structure;

    CastleCon_Tax() : Component(Steps::None) {}

private:
    int Seleted_Castle_Index = 0;
    enum_CastleBuffType Seleted_BuffType{};           // the building that is shown
    std::array<int, 4> Castle_Buff_Level{1, 1, 1, 1}; // by enum_CastleBuffType
};
