// The red dots of the newer interface: what is new, or can be taken or done.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

#include <span>

class ItemLiveData_New;
enum class QuestType_New : int32_t;
enum class enum_ChatType : int32_t;
enum class enum_MenuIcon_New : int32_t;

class BadgeManager_New : public Component {
public:
    void Change_InventoryItem(uint64_t unique, bool IsDelete, bool NeedSujibUpdate);
    void Change_InventoryItem_All();
    bool IsContainsItem_Inven(uint64_t unique);                                                   // it is new
    void ClearList_InvenBadgeUnique(const List<uint64_t>& RemovedListItem, bool NeedInvenUpdate); // they were seen
    // Whether collections can take that item; all are checked anew after a loss.
    void SetSuJibRegisterable_Item(const std::shared_ptr<ItemLiveData_New>& item, bool bisListClear, bool IsDelete);
    void Item_Equip(const std::shared_ptr<ItemLiveData_New>& item, bool bisDequip);
    void On_Lock_Item(bool IsLocked, uint64_t unique);
    void LevelAttanceCheck(bool bMenuCheck); // rewards of levels
    // Stones that are new, and draws that can be repeated.
    void ZodiacStone_Update(int index, bool isNew);
    void EightStorn_Update(int id, bool isNew);
    void Update_EightStorn_Redraw(bool on);
    void Update_ZodiacStone_Redraw(bool on);
    void Update_Suho_Redraw(bool on);
    void Update_Mapae_Redraw(bool on);
    void Update_Transform_Redraw(bool on);
    void On_Mission_Reward(const List<int>& missions, bool IsAdd);
    void On_Mission_Reward(int mission, bool IsAdd, bool IsFromMulty);
    void On_Mission_Reward(std::span<const int> missions, std::span<const int> results); // claimed together
    void Update_RequestBadge();
    void Update_Remove_Quest(int index);                             // its reward was taken, or it was given up
    void Update_Remove_Quest_NeedCheck(const List<int>& List_index); // they were seen
    void Update_Munpa(int type, bool on);
    void BadgeSyncMunpa(); // somebody wants to join the clan
    void Update_Book_Monster(int book);
    void CheckQuest(QuestType_New type, int flag);
    void CheckQuest(QuestType_New type); // all that can be told of quests of that kind
    void Update_CharInfo();
    void LoginMonsterBook_BadgeCheck(bool bCheck);
    // What the books can take.
    void SetDogamBadge();
    void SetDogamRegisterable_Item();
    void SetSuJibRegisterable_Item();
    void SetRecordRegisterable();
    // A new divine beast or transform.
    void Reward_Suho(int iIndex, bool bIsAdd);
    void TransformList_Update(int iIndex, bool bIsAdd);
    void OnOffMeNuIcon(enum_MenuIcon_New icon, bool on);
    void Update_PVPRecord(bool isKill, uint32_t time);
    void StartServerSet(uint32_t uBadge);     // what is new since the last time
    void SkillChange(int type, int skill);    // 0 new, 1 another level, 2 gone
    void ClearList_SkillBadge(const List<int>& List_CheckedSkillIndex); // they were seen
    void ClearList_SkillBadge();                                        // only the menu's dot goes
    void SetMenuBadge(int menuIcon, bool on); // of enum_MenuIcon_New

    void Update_Chat(bool IsOn, int type);                                           // a line has come
    void Update_Chat_Off(const Dictionary<enum_ChatType, bool>& Dic_ChatType_Onoff); // they are seen now
    void Update_Friend();
    void Update_Mail(int type, bool IsOn, bool NeedUpdate); // 1 mail to take, 2 notes to read
    void Change_Trade_State(bool on); // something was sold on the market
    void CheckTabBadge(bool bGetData); // of the event window, a moment later
    void CheckEvent_SeasonPassBadge(bool bNeedBadge);
    void BadgeSync(int type, bool bOn); // the server knows of something new

    bool _b_MailBadgeCheck_Mail = false, _b_MailBadgeCheck_Note = false;
    Dictionary<enum_ChatType, bool> _Dic_ChatType_Onoff; // channels with lines that aren't seen yet
    Dictionary<enum_MenuIcon_New, Ref<SceneObject>> dic_MenuIcon;
    Dictionary<QuestType_New, List<int>> Dic_QuestTap_QuestIndex; // quests that show a dot
    Dictionary<QuestType_New, List<int>> Dic_QuestTap_QuestIndex_NeedCheck; // new ones, until they were seen
    Dictionary<int, bool> _dic_SkillBadge; // new skills and new levels; false: its row has a dot
    List<uint64_t> List_InvenBadgeUnique; // new items, in the order in which they came; may hold one twice
};
