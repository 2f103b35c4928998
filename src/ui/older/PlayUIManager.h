// The root of the older windows of the game. It lives as long as the field is played and serves beside the newer
// window manager: its dialogs, messages and windows are reached through GameMain::PlayUIManager_.
//
// A window of it is a component with a layout of its name. It is made when it has an entry in PlayUI.layout and its
// field is described in PlayUIManager.cpp; its described operations open and close it.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

struct Sprite;
class AttendUIContainer;
class BadgeManager;
class BaseScreenUI;
class BuJeogUIContainer;
class BuffListUIContainer;
class CashShopUIContainer;
class CanvasGroup;
class CastleTopUICon;
class CastleUIContainer;
class CastleWarpUIContainer;
class ChattingUIContainer;
class ConfirmManager;
class ConfirmManager2;
class ConfirmManager_Request;
class ConfirmManager_Review;
class ConfirmManager_RewardItem;
class ConfirmManager_RewardItem2;
class ConfirmManager_StatResult;
class DungeonUIContainer;
class EightStoneUIContainer;
class EquipStatUIContainer;
class EventUIContainer;
class ExchangeUIContainer;
class FriendUIContainer;
class InvenUIContainer;
class ItemDetailUIContainer;
class ItemIconSimpleExplain;
class ItemMakeAcquireInfo;
class ItemMakeUIContainer;
class ItemUpgradeTry;
class ItemsUseContainer;
class KillingBookUIContainer;
class LeftTabUIContainer;
class MailUIContainer;
class MainUIContainer;
class MiniMapContainer;
class NPC;
class NoticeAlarmManager;
class NpcShopUIContainer;
class NpcTalkUIContainer;
class PartyDungeonConfirm;
class PartyUIContainer;
class QuestUIContainer;
class QuickSettingUIContainer;
class QuickViewUIContainer;
class RandomResultUIContainer;
class RankUIContainer;
class RelicUIContainer;
class RestoreEventUIContainer;
class RestoreUIContainer;
class SettingUIContainer;
class SimpleAlarmManager;
class SinSuQuickUIContainer;
class SinSuUIContainer;
class SkillShopUIContainer;
class SkillUIContainer;
class TutorialUIContainer;
class WorldMpaUIContainer;
enum class AtlasType : int32_t;
enum class CostType : int32_t;
enum class LevelLimitUI : int32_t;
enum class ServerControl : int32_t;

class PlayUIManager : public Component {
public:
    void LayWindowsInto(const Ref<SceneObject>& layer); // over the rest of the screen
    void VeilWindows(bool on);                          // out of sight while somebody talks; they stay as they are
    void UIInit();                                      // once the player is in the field
    void MapEntered();
    void AllUIOff();  // closes every window
    void MenuClick(); // the menu of these windows
    void InnerMainOn();
    void InnerMainOff();
    // The older minimap and the panel at the left take the place of the newer ones, or give it back.
    void ClickOlderScreen();
    void ShowTowers(); // of the castle that is fought for
    void WorldMapOpen();
    void ClickMainUIOn(); // the screen comes back after an operator has filmed
    void Logout();
    void Logout_ConfirmRecive(bool bConfirm);
    void GoCharSelect_ConfirmRecive(bool bConfirm);
    void HorseRide();
    void Zoom(); // between two distances

    // --- Opening a window (PlayUIManager_Windows.cpp). First it is asked whether the player may.
    // Shows one of its windows and lets it open, whatever the player may. One that the layout leaves out stays closed.
    template <typename Window, typename... Arguments>
    void Show(const Ref<Window>& window, const Arguments&... arguments) {
        if (BringOut(window)) window->Open(arguments...);
    }
    // The same for scripts, which know a window by the name of its field.
    void ShowWindow(std::string_view window, std::string_view action);
    Ref<Component> WindowNamed(std::string_view name); // none for one that the layout leaves out
    bool IsAnyWindowOpen();                            // or the menu
    bool WorldFuncNotAllowedUI(ServerControl control); // true on the server of worlds; it says so
    bool ServerControl_Under_Maintenance(ServerControl control) { return WorldFuncNotAllowedUI(control); } // the same
    bool LevelLimitUICheck(LevelLimitUI limitUI); // the player's level is high enough; else it says so
    bool TutorialQuestCheck();                    // the player is past the first island; else it says that he isn't
    void ComingSoon();
    void ItemMakeClick();
    void EightStoneUIOpen();
    void SinSuUIOpen();
    void RelicUIOpen();
    void SinSuQuickUIOpen();
    void BuJeogUIOpen();
    void DangunClick();
    void QuickSettingClick();
    void InvenOpen();
    void Equip_StatOpen();
    void NpcShopClick(); // of the nearest NPC who has one
    void NpcShopOpen(int npcIndex, uint32_t npcFUnique);
    void SkillOpen();
    void SkillShopOpen(int npcIndex);
    void BuffListOpen();
    void FriendUIOpen();
    void KillingBookOpen();
    void CastleOpen();
    void CastleWarpOpen(); // asks for the castles first when they aren't known
    void GetCastleInfoResult();
    void DungeonUIOpen();
    void ChatOpen();
    void QuestOpen(int type); // a QuestType
    void MunpaUIOpen();
    void DogamUIOpen(); // the newer item book
    void MailUIOpen();
    void ExchangeUIOpen() { ExchangeUIOpen(""); }
    void ExchangeUIOpen(const std::string& _Search);
    void RankUIOpen();
    void EventUIOpen();
    void SettingUIOpen();
    void AttendUIOpen();
    void GetCashShopInfo(int tab); // an OlderShopTab; the answer opens the shop
    void OpenCashShopUI(int tab);

    // --- Names of pictures (PlayUIManager_Lookups.cpp)
    std::shared_ptr<Sprite> GetSprite(const std::string& strKey, AtlasType atlasType);
    static std::string GetCostIconStr(CostType type);

    // --- Items (PlayUIManager_Items.cpp)
    void AllItemUpdate(); // what is open shows the change
    // Windows with items register how they show it, when they are open. None counts on being told before another one.
    using ShowItems = void (*)(const PlayUIManager& windows);
    static bool FollowsItems(ShowItems show);
    void SetStartNormalizedPosition(int IIDX); // the bag opens next where this item lies
    float InvenStartNormalizedPosition = 1;    // from 1 at the top to 0

    // --- Notices (PlayUIManager_Notices.cpp)
    // Tells when an NPC comes, and which level opens what.
    void NPCScheduleProcess_Start(const std::string& npcName, uint32_t scheduleTS);
    void LevelScheduleProcess_Start();
    void LevelScheduleProcess_Attain();
    void SinSuCollection(int cid); // one of beasts is complete; told once nothing covers the screen
    void SinSuCollectionCheck();
    void LevelUpProcess(int lv);
    void GoSurvey();
    void Survey_ConfirmRecive(bool bConfirm);
    void SurveyClose_ConfirmRecive(bool bConfirm);

    // --- Its windows. Those that the layout leaves out are missing.
    Ref<ConfirmManager> ConfirmManager_;
    Ref<ConfirmManager2> ConfirmManager2_;
    Ref<PartyDungeonConfirm> PartyDungeonConfirm_;
    Ref<ItemsUseContainer> ItemsUseContainer_;
    Ref<ConfirmManager_Request> ConfirmManager_Request_;
    Ref<ConfirmManager_RewardItem> ConfirmManager_RewardItem_;
    Ref<ConfirmManager_RewardItem2> ConfirmManager_RewardItem2_;
    Ref<ConfirmManager_StatResult> ConfirmManager_StatResult_;
    Ref<ItemMakeAcquireInfo> ItemMakeAcquireInfo_;
    Ref<NpcTalkUIContainer> NpcTalkUIContainer_;
    Ref<MainUIContainer> MainUIContainer_;
    Ref<BadgeManager> BadgeManager_;
    Ref<EquipStatUIContainer> EquipStatUIContainer_;
    Ref<InvenUIContainer> InvenUIContainer_;
    Ref<ItemDetailUIContainer> ItemDetailUIContainer_;
    Ref<ItemUpgradeTry> ItemUpgradeTry_; // ends by itself or by its button, whatever closes below it
    Ref<NpcShopUIContainer> NpcShopUIContainer_;
    Ref<ChattingUIContainer> ChattingUIContainer_;
    Ref<SkillUIContainer> SkillUIContainer_;
    Ref<SkillShopUIContainer> SkillShopUIContainer_;
    Ref<MiniMapContainer> MiniMapContainer_;
    Ref<WorldMpaUIContainer> WorldMpaUIContainer_;
    Ref<SimpleAlarmManager> SimpleAlarmManager_;
    Ref<NoticeAlarmManager> NoticeAlarmManager_;
    Ref<QuickViewUIContainer> QuickViewUIContainer_;
    Ref<EightStoneUIContainer> EightStoneUIContainer_;
    Ref<SinSuUIContainer> SinSuUIContainer_;
    Ref<SinSuQuickUIContainer> SinSuQuickUIContainer_;
    Ref<BuJeogUIContainer> BuJeogUIContainer_;
    Ref<RelicUIContainer> RelicUIContainer_;
    Ref<QuickSettingUIContainer> QuickSettingUIContainer_;
    Ref<BuffListUIContainer> BuffListUIContainer_;
    Ref<ItemMakeUIContainer> ItemMakeUIContainer_;
    Ref<LeftTabUIContainer> LeftTabUIContainer_;
    Ref<PartyUIContainer> PartyUIContainer_;
    Ref<QuestUIContainer> QuestUIContainer_;
    Ref<RestoreUIContainer> RestoreUIContainer_;
    Ref<CashShopUIContainer> CashShopUIContainer_;
    Ref<MailUIContainer> MailUIContainer_;
    Ref<ExchangeUIContainer> ExchangeUIContainer_;
    Ref<RestoreEventUIContainer> RestoreEventUIContainer_;
    Ref<RandomResultUIContainer> RandomResultUIContainer_;
    Ref<EventUIContainer> EventUIContainer_;
    Ref<FriendUIContainer> FriendUIContainer_;
    Ref<AttendUIContainer> AttendUIContainer_;
    Ref<SettingUIContainer> SettingUIContainer_;
    Ref<KillingBookUIContainer> KillingBookUIContainer_;
    Ref<DungeonUIContainer> DungeonUIContainer_;
    Ref<ItemIconSimpleExplain> ItemIconSimpleExplain_;
    Ref<RankUIContainer> RankUIContainer_;
    Ref<CastleUIContainer> CastleUIContainer_;
    Ref<CastleWarpUIContainer> CastleWarpUIContainer_;
    Ref<ConfirmManager_Review> ConfirmManager_Review_;
    Ref<TutorialUIContainer> TutorialUIContainer_;

    // --- Its own parts; all may be missing
    Ref<SceneObject> TopRightUI_InnerMain, TestUIContainer, CelebrateEffCon, Button_MainUIOn, Image_OlderScreen;
    // Small windows that close with the next tap.
    bool bChatNameClickedCon = false, bBlockNameClickedCon = false, bSendSelectContainer = false,
         bQuickViewUIContainer = false, bFriendClickedCon = false;
    // What the defines open.
    bool bJinAgSanMapOpen = false, bKoreaStraitMapOpen = false, bCastleSystemOpen = false, bIzuharaMapOpen = false,
         hukuokaMapOpen = false;

    uint32_t uTempFUnique = 0; // whose store is open

protected:
    void Started() override;
    void Step() override;

private:
    bool BringOut(const Ref<Component>& window); // false when there is none
    List<Ref<Component>> Windows() const;        // that cover the screen; some may be missing
    bool MayOpen(ServerControl control);         // past the first island, and not on the server of worlds
    void CloseTapWindows();
    void OpenCastleWarp();
    static Ref<NPC> NearestNpc(const std::function<bool(const NPC& npc)>& isMeant); // none without one in view

    // --- The older look of the main screen (PlayUIManager_Screen.cpp)
    static constexpr const char* OlderScreenKey = "OlderScreen"; // the device remembers the player's choice
    void ShowOlderScreen();
    void ShowCave(const BaseScreenUI& screen);
    void ShowBuilding(CastleTopUICon& bar);
    bool PutInSiegePanel(CastleTopUICon& bar);
    void HangTowers(CastleTopUICon& bar);

    // --- Notices
    void Notice(const char* titleKey, const std::string& content);
    List<int> list_SinSuCollectionConfirm; // complete ones that are still to be told

    Ref<CanvasGroup> windowLayer;
    Dictionary<std::string, std::shared_ptr<Sprite>> dicSprite; // found ones by name
    bool bCastleInfo = false;                                   // waits for the castles
};
