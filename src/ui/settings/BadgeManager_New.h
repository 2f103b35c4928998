// The red dots of the main screen: something is new, or can be taken or done. Whoever learns of such a thing tells the
// manager, which keeps it, lights the icon in the menu, and has the open window that shows it draw its own dots anew.
// Windows read their dots here, and when they close they hand back what the player has seen.
//
// It stands on the main screen; UIManager::BadgeManager() finds it from anywhere.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

#include <span>

class ItemLiveData_New;
class SceneObject;
enum class MailTab : int32_t;
enum class QuestType_New : int32_t;
enum class ZoneTab : int32_t;
enum class enum_ChatType : int32_t;
enum class enum_EventData : int32_t;
enum class enum_MenuIcon_New : int32_t;

class BadgeManager_New : public Component {
public:
    using Item = std::shared_ptr<ItemLiveData_New>;

    BadgeManager_New() : Component(Steps::None) {}

    // --- The icons (BadgeManager_New.cpp)
    void Initialized();
    void OnOffMeNuIcon(enum_MenuIcon_New icon, bool bIsOn);
    void CheckMenuIcon();                              // the button of the menu sums up the icons inside
    static bool IsOutSideIcon(enum_MenuIcon_New icon); // stands beside the menu
    bool IsOnMunpa() const;
    void StartServerSet(uint32_t uBadge);          // what has come since the player was last here, by bits
    void BadgeSync(int type, bool refreshMunpaUI); // the server tells of something new
    void BadgeSyncMunpa();                         // somebody wants to join the clan
    void CheckTabBadge();                          // the tabs of the event window, once after a burst of news

    // --- Other players (BadgeManager_New_Social.cpp)
    void Update_Munpa(int type, bool IsOn); // 1 joining, 2 an alliance, 3 attendance, 4 a mission's reward, 5 donations
    void Update_Mail(MailTab kind, bool IsOn, bool NeedUpdate);                      // mail to take, or notes to read
    void Update_Friend();                                                            // from the requests that wait
    void Update_Chat(int type);                                                      // a line has come
    void Update_Chat_Off(const Dictionary<enum_ChatType, bool>& Dic_ChatType_Onoff); // the shown channels are seen
    void Update_Exchange_Off(ZoneTab zoneTab); // the sales of that market were seen
    void Change_Trade_State(bool IsOn);
    void Update_CharInfo(); // stat points to spend
    void CheckFirstDays(bool NeedUpdate);
    void Update_Castle(bool IsOn);

    // --- Growth (BadgeManager_New_Growth.cpp). What is new is kept by class or grade until its row was seen; a redraw
    // waits until its page finds nothing more to draw again.
    void Reward_Suho(int iIndex, bool bIsAdd);
    void Update_Suho_BadgeOff(const List<int>& Lst_SuhoIndex);
    void Update_Suho_Redraw(bool IsOn);
    void TransformList_Update(const List<int>& List_iIndex, bool bIsAdd);
    void TransformList_Update(int iIndex, bool bIsAdd);
    void Update_Transform_BadgeOff(const Dictionary<int, List<int>>& dic_Check_TransformIndex);
    void Update_Transform_Redraw(bool IsOn);
    void EightStorn_Update(const List<int>& List_iIndex, bool bIsAdd);
    void EightStorn_Update(int iIndex, bool bIsAdd);
    void EightStone_Update_After(bool NeedUIConUpdate);
    void Update_EightStorn_BadgeOff(const Dictionary<int, List<int>>& dic_Check_EightIndex);
    void ZodiacStone_Update(const List<int>& List_iIndex, bool bIsAdd);
    void ZodiacStone_Update(int iIndex, bool bIsAdd);
    void ZodiacStone_Update_After(bool NeedUIConUpdate);
    void Update_ZodiacStone_BadgeOff(const Dictionary<int, List<int>>& dic_Check_ZodiacIndex); // takes whole grades
    void Update_ZodiacStone_Redraw(bool IsOn);
    void Update_Mapae_Redraw(bool IsOn);

    // --- Skills (BadgeManager_New_Skills.cpp)
    void SkillChange(int iType, int iSkill_Index); // 0 new, 1 another level, 2 gone
    void Update_UICon_Skill(int iType, int iSkill_Index);
    void ClearList_SkillBadge(const List<int>& List_CheckedSkillIndex); // they were seen
    void ClearList_SkillBadge();                                        // only the menu's dot goes

    // --- The inventory (BadgeManager_New_Items.cpp)
    void Change_InventoryItem(uint64_t unique, bool IsDelete);
    void Change_InventoryItem_All();
    void Item_Equip(const Item& itemLive, bool bisDequip);
    void On_Lock_Item(bool IsLocked, uint64_t unique);
    void ClearList_InvenBadgeUnique(const List<uint64_t>& RemovedListItem, bool NeedInvenUpdate); // they were seen
    void ClearList_InvenBadgeUnique(bool NeedInvenUpdate, bool needAllClear);
    void Update_UICon_Inven();
    void ShowInventoryBadge(); // whether something in the bag would fit an empty place
    bool IsContainsItem_Inven(uint64_t unique) const { return List_InvenBadgeUnique.Contains(unique); }

    // --- Collections and books (BadgeManager_New_Books.cpp). Without arguments all that the player has is checked; one
    // item alone can only add to what is known, and after a loss (IsDelete) all is checked.
    void SetSuJibRegisterable_Item();
    void SetSuJibRegisterable_Item(const Item& livedata, bool bisListClear, bool IsDelete);
    void SetSuJibRegisterable_Item(const List<Item>& List_itemLiveData_News, bool bisListClear);
    void SetDogamRegisterable_Item();
    void SetDogamRegisterable_Item(const Item& livedata, bool bisListClear, bool IsDelete);
    void SetDogamRegisterable_Item(const List<Item>& List_itemLiveData_News, bool bisListClear);
    void SetDogamBadge(); // from the collections and the item book
    void SetRecordRegisterable();
    void SetRecordRegisterable(const Item& livedata, bool bisListClear, bool IsDelete);
    void SetMonsterDogamRegisterable();
    void SetMonsterDogamRegisterable(const Item& livedata, bool bisListClear, bool IsDelete);
    void SetMonsterDogamRegisterable(const List<Item>& List_itemLiveData_News);
    void SetMonsterDogamRefresh() { SetMonsterDogamRegisterable(List<Item>()); }
    void LoginMonsterBook_BadgeCheck(int collectedItemIdx); // 0: all that is handed in
    void Update_PVPRecord(bool IsMyKill, uint32_t KillingTimeStamp);
    void Update_UICon_PVPBook(bool IsMyKill, uint32_t UL_Charunique);
    void Clear_PVPBook();

    // --- Quests, missions and requests share one icon, lit while any waits (BadgeManager_New_Quests.cpp)
    void CheckQuest(QuestType_New questType_New, bool IsCheckType);  // true: those to accept, false: rewards that wait
    void CheckQuest(QuestType_New type);                             // both
    void Update_Remove_Quest_NeedCheck(const List<int>& List_index); // they were seen
    void Update_Remove_Quest(const List<int>& List_index);           // they are over
    void Update_Remove_Quest(int index);
    void Update_Remove_Quest_After();
    void ShowMissionIcon();
    void On_Mission_Reward(std::span<const int> iIndex, std::span<const int> iResult); // claimed together
    void On_Mission_Reward(const List<int>& iList_MissionIndex, bool IsAdd);
    void On_Mission_Reward(int iMissionIndex, bool IsAdd, bool IsFromMulty);
    void On_Mission_Value_Change();
    void On_Mission_Value_Change_invoke();
    void Update_RequestBadge();
    void Invoke_Update_RequestBadge();
    void Update_GuideQuest_RedDot();

    // --- Events (BadgeManager_New_Events.cpp)
    void CheckTabBadge_Invoke();
    void CheckLoginBadge();
    void CheckTime_New(bool NeedUpdate);
    void CheckDelay_AccessLoginTime();
    void CheckTime_New_Delay_Update();
    void LevelAttanceCheck(bool bMenuCheck);
    void CheckEvent_SevenDayMission(bool NeedInvoke);
    void CheckEvent_SevenDayMission_Invoke();
    void Update_EventMenuBadge();
    bool NeedEvent_Badge(enum_EventData TabType) const { return Button_Tab.Get(TabType); }
    void CheckSeasonPassBadge();
    void CheckEvent_SeasonPassBadge(bool bNeedBadge);

    // --- The event of contributions to an NPC (BadgeManager_New_Contribution.cpp)
    void CheckDelay_NpcContribuitonEventTime(); // now and then each minute
    void CheckSendGetEventList();
    void SetNpcContribution_BadgeActived();
    bool IsNpcContribution_TotalScore_BadgeValid();
    bool IsNpcContribution_MemberRanking_BadgeValid();
    bool IsNpcContribution_MunpaRanking_BadgeValid();
    void SetNpcContributionEvent_TabValue(bool bIsResult);
    bool SetTotalScore_Badge(int iContributionMainTypeIndex, int64_t iMemberContribution_TotalScoreValue);
    bool SetRankingScore_Badge(int iContributionMainTypeIndex);
    bool IsRankRewardTime_Vaild();

    // --- The dots, where the layout has them
    Ref<SceneObject> _obj_InnerMenuIcon_Badge; // on the button of the menu
    Ref<SceneObject> _obj_Badge_Cash_Shop, _obj_Badge_Inven, _obj_Badge_Skill, _obj_Badge_Book_NPCDogam,
        _obj_Badge_Quest, _obj_Badge_Chat, _obj_Badge_Transform, _obj_Badge_Suho, _obj_Badge_ZodiacStone,
        _obj_Badge_Mapae, _obj_Badge_MunPa, _obj_Badge_Mail, _obj_Badge_Friend, _obj_Badge_Exchange, _obj_Badge_PVPBook,
        _obj_Badge_ItemDogam, _obj_Badge_Event, _obj_Badge_Record, _obj_Badge_Gem, _obj_Badge_GuideMission;
    Ref<SceneObject> _obj_Badge_SeasonPass, _obj_Badge_CharInfo; // these two have no icon
    Dictionary<enum_MenuIcon_New, Ref<SceneObject>> Dic_MenuIcon;
    // On the tiles of the menu whose dot is that of a button of the main screen.
    Ref<SceneObject> _obj_Badge_Menu_Inven, _obj_Badge_Menu_Skill, _obj_Badge_Menu_Friend, _obj_Badge_Menu_CharInfo,
        _obj_Badge_Menu_Mission;

    // --- What is new
    bool _bBadge_Munpa_Request_Join = false, _bBadge_Munpa_Request_Alliance = false,
         _bBadge_Munpa_Need_Attendance = false, _bBadge_Munpa_Need_Mission = false, _bBadge_Munpa_Donation = false;
    bool _b_MailBadgeCheck_Mail = false, _b_MailBadgeCheck_Note = false;
    Dictionary<enum_ChatType, bool> _Dic_ChatType_Onoff;                             // channels with unread lines
    bool _bIsHasTradeSellResult_Local = false, _bIsHasTradeSellResult_World = false; // something was sold
    Dictionary<int, List<int>> Dic_SuhoRank_SuhoIndex, Dic_TransformRank_Index, Dic_EightStorn_Index,
        Dic_ZodiacStone_Index;
    bool BlackEightStone_On = false, WhiteEightStone_On = false; // there are such among the new stones
    bool _bisHasSuhoRedraw = false, _bisHasTransformRedraw = false, _bisHasZodiacStoneRedraw = false,
         _bisHasMapaeRedraw = false;
    Dictionary<int, bool> Dic_SkillBadge; // false: its row has a dot
    int iLastSinsuIndex = -1;             // who stood first when an awakening skill last came
    List<uint64_t> List_InvenBadgeUnique; // in the order in which they came; may hold one twice
    List<int> _List_MonsterDogam_Collect; // held items that the monster book takes
    Dictionary<uint32_t, bool> Dic_MyKillingBadge, Dic_MyDeadBadge;
    Dictionary<QuestType_New, List<int>> Dic_QuestTap_QuestIndex;           // their reward waits
    Dictionary<QuestType_New, List<int>> Dic_QuestTap_QuestIndex_NeedCheck; // they can be accepted
    bool Request_NeedAll_RequestDataGet = false; // the window of requests asks anew when it opens
    Dictionary<enum_EventData, bool> Button_Tab; // tabs of the event window

protected:
    void Created() override { Initialized(); }

private:
    void ShowNew(enum_MenuIcon_New icon, const Dictionary<int, List<int>>& unseen, bool redrawWaits);
    void AnnounceSale();
    void Mark(QuestType_New questType_New, bool IsCheckType);
    void ShowQuests();

    bool _bIsInit = false;
};

Ref<BadgeManager_New> Badges(); // none outside the field
