// The older window of castles. Main tabs choose what is shown, the tabs beside them choose the castle. The window draws
// what the game's state holds, and asks the server only when nothing is known.
#pragma once

#include "ui/older/castles/CastleCon_Tax.h"
#include "ui/older/castles/CastleInfoContainer.h"
#include "ui/older/castles/CastleManageContainer.h"
#include "ui/older/castles/MercenaryRecruitContainer.h"
#include "ui/older/castles/MercenaryVolunteerContainer.h"

class InfinitScroll_Mercenary;
class _TextData_CastleInfo;
enum class enum_CastleType : int32_t;
struct class_CastleInfo;

// The pages of the older castle window.
enum class enum_CastleUIType : int32_t {
    CastleInfo = 0,
    CastleManage = 1,
    CastleUpgrade = 2,
    MercenaryRecruit = 3,
    MercenaryVolunteer = 4
};

class ListItem_CastleTab : public Component {
public:
    void Set(const _TextData_CastleInfo& row, const class_CastleInfo& castle);
    void ClickListitem();

    Ref<Image> Image_Castle_Tab, Image_MunpaMark_Tab;
    Ref<Text> Text_CastleName, Text_MunpaName_Tab, Text_TaxRate_Tab;
    Ref<Text> Text_TaxRate_TributeT, Text_TaxRate_Tribute_Tab; // the title of the tribute, and its rate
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
    void FollowSieges(enum_CastleType type); // the siege of these castles has entered another phase
    void Close();
    void AskForTaxes();
    void ChallengersTold();                 // the server has told who wants to attack a castle
    void OrderDone(int action, int castle); // this CastleAction has succeeded: asks the server for what it has changed
    void ShowTaxes();
    void MainTabEnableUpdate();  // shows the main tabs that the player's part in the sieges gives him
    void CastleInfoResult_New(); // the server has told of castles. The player keeps his tab, if he may still see it
    static std::string GetCastleName(int castleID);

    // --- What the server tells of armies. The open page shows it.
    void ArmyListed(int castle);  // the soldiers of the army that was asked for
    void ArmyMissing(int castle); // there is no army, or the player isn't in it
    void ArmiesListed();          // all armies that take volunteers
    // Whether that list may be asked for anew because of this castle. It would disturb a player who looks at the army
    // of another one.
    bool MayListArmies(int castle) const;

    // --- Presses
    void ClickMainTab(int tab) { ShowMainTab(enum_CastleUIType{tab}, 0); }
    void ClickCastleTab(const Ref<ListItem_CastleTab>& listItem);
    void OpenRuleInfo();
    void OpenBuildings();

    Ref<SceneObject> TitleContainer; // holds the bar with the player's money while this window is open
    Ref<SceneObject> Image_Selected; // marks the chosen castle
    List<Ref<SceneObject>> Button_MainTab, TabCheckmark;
    List<Ref<ListItem_CastleTab>> Button_Type1_CastleTab;
    Ref<::CastleRuleInfo> CastleRuleInfo;
    Ref<::CastleCon_Tax> CastleCon_Tax; // covers the whole window
    Ref<::CastleInfoContainer> CastleInfoContainer;
    Ref<::CastleManageContainer> CastleManageContainer;
    Ref<::MercenaryRecruitContainer> MercenaryRecruitContainer;
    Ref<::MercenaryVolunteerContainer> MercenaryVolunteerContainer;
    Ref<::InfinitScroll_Mercenary> InfinitScroll_Mercenary; // shared by the two panels of mercenaries
    enum_CastleUIType CastleUIType{};
    bool bUISet = false; // whether the castles are drawn as they are known now; otherwise Open does it

    CastleUIContainer() : Component(Steps::None) {}

private:
    void CallUIAllOff(); // the last part of Close, which hides the window
    void GetData();      // asks for the castles, since none is known
    void DrawCastles();
    void ShowMainTab(enum_CastleUIType tab, int castle); // chooses that castle, or the first one if it isn't listed
    void ObjInit(enum_CastleUIType tab);
    void SetCastleTabActive();
    // whether the present main tab lists this castle
    bool IsOffered(const class_CastleInfo& castle, int castleID) const;

    int shownCastle = 0;
};

Ref<CastleUIContainer> OlderCastles(); // the older window, visible or not; null if it wasn't made yet
