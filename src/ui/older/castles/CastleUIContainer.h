// The older window of castles. Main tabs choose what is shown, the tabs beside them of which castle. It draws what the
// game's state holds, and asks the server when that is nothing.
#pragma once

#include "protocol/enums/Clans.h"
#include "ui/older/castles/CastleCon_Tax.h"
#include "ui/older/castles/CastleInfoContainer.h"
#include "ui/older/castles/CastleManageContainer.h"
#include "ui/older/castles/MercenaryRecruitContainer.h"
#include "ui/older/castles/MercenaryVolunteerContainer.h"

class InfinitScroll_Mercenary;
class _TextData_CastleInfo;
struct class_CastleInfo;

class ListItem_CastleTab : public Component {
public:
    void Set(const _TextData_CastleInfo& row, const class_CastleInfo& castle);
    void ClickListitem();

    Ref<Image> Image_Castle_Tab, Image_MunpaMark_Tab;
    Ref<Text> Text_CastleName, Text_MunpaName_Tab, Text_TaxRate_Tab;
    Ref<Text> Text_TaxRate_TributeT, Text_TaxRate_Tribute_Tab; // the first holds the second
    int iCastleID = 0;

    ListItem_CastleTab() : Component(Steps::None) {}
};

// The rules of sieges, in pages.
class CastleRuleInfo : public Component {
public:
    void InfoTab(int tab);
    void Close();

    List<Ref<SceneObject>> InfoCon_Tab, InfoContainer;

    CastleRuleInfo() : Component(Steps::None) {}
};

class CastleUIContainer : public Component {
public:
    void Open();
    // From anywhere, at the armies that one can join there.
    static void OpenForVolunteers(int castle);
    void FollowSieges(); // one of them has gone on
    void Close();
    void CallUIAllOff();
    void AskForTaxes();
    void OrderDone(int action, int castle); // a CastleAction: asks for what it has changed
    void ShowTaxes();
    void MainTabEnableUpdate();  // shows the tabs that his part in the sieges gives him
    void CastleInfoResult_New(); // draws the castles that are known now
    static std::string GetCastleName(int castleID);

    // --- What the server tells of armies. The open page shows it.
    void ArmyListed(int castle, int bountyDia, int bountyCoin); // the one that was asked for
    void ArmyMissing(int castle);                               // there is none, or the player isn't in it
    void ArmiesListed();                                        // all that can be joined
    // The master or a member has asked for that CastleAction, and it is done. The value: 1 when somebody wants to join.
    void ArmyAnswered(int action, int castle, int value);

    // --- Presses
    void ClickMainTab(int tab) { ShowMainTab(tab, 0); } // enum_CastleUIType
    void ClickCastleTab(const Ref<ListItem_CastleTab>& listItem);
    void OpenRuleInfo();
    void OpenBuildings();

    Ref<SceneObject> TitleContainer; // the bar with the money comes below it
    Ref<SceneObject> Image_Selected; // marks the chosen castle
    List<Ref<SceneObject>> Button_MainTab, TabCheckmark;
    List<Ref<ListItem_CastleTab>> Button_Type1_CastleTab;
    Ref<::CastleRuleInfo> CastleRuleInfo;
    Ref<::CastleCon_Tax> CastleCon_Tax; // over all of it
    Ref<::CastleInfoContainer> CastleInfoContainer;
    Ref<::CastleManageContainer> CastleManageContainer;
    Ref<::MercenaryRecruitContainer> MercenaryRecruitContainer;
    Ref<::MercenaryVolunteerContainer> MercenaryVolunteerContainer;
    Ref<::InfinitScroll_Mercenary> InfinitScroll_Mercenary; // shared by the two
    enum_CastleUIType CastleUIType{};
    bool bUISet = false; // the castles are drawn as they are known

    CastleUIContainer() : Component(Steps::None) {}

private:
    void ShowSieges();
    void GetData();
    void ShowMainTab(int tab, int castle); // at that castle, or the first one
    void ShowSoughtArmies(int tab);        // while there are none, that tab
    int ArmiesOr(int tab) const;           // the tab of the armies, if the player has it
    void ObjInit(int tab);
    void SetCastleTabActive();
    void LeaveArmy(int castle);
    bool IsOffered(const class_CastleInfo& castle, int castleID) const; // on the present main tab

    int shownCastle = 0;
    int soughtCastle = 0; // he has come to volunteer there, and the castles aren't shown yet
};
