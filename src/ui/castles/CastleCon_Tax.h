// An older panel of castles: who holds them and what they take, and the buildings of one.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "game/enums/Castles.h"

class Image;
class Text;

class ListItem_CastleCon_Tax : public Component {
public:
    // References start without a target here, so whoever makes a row has to fill them before it is
    // shown.
    Ref<Image> Image_Castle, Image_Munpa;
    Ref<Text> Text_Catle_Name, Text_Catle_State, Text_OwnerMunpa, Text_Tax, Text_WarTime;
    int iCastleID = 0;

    void ClickListItem();

    // Asks the base for no steps, as the panel below does too.
    ListItem_CastleCon_Tax() : Component(Steps::None) {}
};

// Clicks change the chosen castle or building, while the two Result methods stand for answers that
// come later, so a click can't count on fresh data at once.
class CastleCon_Tax : public Component {
public:
    void Open();
    void Close();
    void CastleInfoResult(); // after the server has told
    void MunpaInfoResult();
    void ClickListItem(int iCastleID);
    void Click_ManageMent();
    // Takes a plain int, so a caller has to convert the enum value first.
    void Click_ManageMent_Item(int Type); // enum_CastleBuffType
    void Click_Upgrade();
    // Static, so a time can be put into words without a panel at hand.
    static std::string MakeCastleState(int Time);

    int Seleted_Castle_Index = 0;
    enum_CastleBuffType Seleted_BuffType = enum_CastleBuffType::Null;
    // The levels start at 1, not 0, and valid indexes run from 0 to 3.
    int Castle_Buff_Level[4] = {1, 1, 1, 1};

    List<Ref<ListItem_CastleCon_Tax>> listItem_CastleCon_Taxes;
    Ref<Text> Text_CastleName, Text_DefenseCount, Text_MunpaName, Text_TradeTax, Text_LocalTax;
    Ref<Text> Text_SinMul, Text_GongJak, Text_Asur, Text_YuenMu;
    Ref<Text> Text_Reward_Win_Gold, Text_Reward_Win_Money, Text_Reward_KeepWin_Gold, Text_Reward_KeepWin_Money;
    Ref<SceneObject> CastleCon_Tax_ManageMent;
    Ref<Text> Text_Munpa_Gold, Text_Munpa_Money, Text_BuildingItem_Value;
    Ref<Text> Text_Level_SinMul, Text_Level_Gongjak, Text_Level_Asur, Text_Level_YuenMu;
    Ref<Text> Text_Level_Selected, Text_EffectLevel_Currunt, Text_EffectLevel_After, Text_UpgradePrice_Gold,
        Text_UpgradePrice_Structure;

    CastleCon_Tax() : Component(Steps::None) {}

private:
    void ShowManagement(bool on);
};
