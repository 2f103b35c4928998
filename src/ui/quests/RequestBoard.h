// What the window of requests has in common with their panel in the quest window: a tab for each region, the requests
// that one of them offers or the player has there, and the chosen one with what can be done with it.
//
// Regions are asked for when their tab is pressed. The answers' handlers tell the boards what has changed.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Button;
class Image;
class InfinitScroll;
class ItemIcon_New;
class ListItem;
class ListItem_Request;
class Text;
class _TextData_Request;
enum class enum_CostType : int32_t;
enum class enum_RequestProcess : int32_t;
enum class enum_TextColor : int32_t;
struct RequestData;

class RequestBoard {
public:
    // --- Regions and their lists (RequestBoard.cpp)
    static void Request_To_Server_AllRequestData(bool NeedLock); // of every region; what was known is forgotten
    // The open regions, and whether the player may have their requests. With bCheck_CurDataRequest a request that is
    // held opens its region, whatever the player's rank.
    Dictionary<int, bool> GetTab_OnOff(bool bCheck_CurDataRequest) const;
    static Dictionary<int, bool> OpenRegions(int rank, bool withHeld); // the same for any rank
    void SetMainTab();
    virtual void ClickMainTabForRequest(int i32arr); // the region is pressed: asks the server for its list
    void ClickMainTab(int i32MainTab);               // lists what is known of the region
    void SortListItem();
    void Update_CurruntState();
    virtual void Update_Badge();

    // --- The chosen request (RequestBoard_Details.cpp)
    void SetDetailInfo(int i32RequestIndex);
    void DetailInfoToNull();
    void UpdateDetailInfo();

    // --- What can be done with it (RequestBoard_Actions.cpp)
    void ClickConfirm(); // accepts it, leads to its place or takes its reward
    void ClickCancle();  // gives it up
    static void ClickCancleToServer(int i32CancleId);
    static void ClickRequestWarp(int i32SeletedItem);                  // asks whether to go to where one leads
    static bool Check_RequestWarp(int TryRequestIndex, bool bNeedMsg); // whether that is possible
    void ClickReflesh();                                     // asks whether to pay for another offer of the region
    bool CheckReflesh(bool bNeedMsg, int i32CurLocal) const; // whether there is one, at its price

    // --- How many the player may have, and has: those of today that are over, and those that run
    static int Max_Data();
    static int GetCurEnd_Nomar();
    static int GetCurProcess_Nomal();
    static int GetCurEnd_Scroll(); // those from scrolls count apart, and without a limit
    static int GetCurProcess_Scroll();

    // --- Changes
    void OnChange_QuestList(int i32Local); // the region offers others now
    void OnRequestStateChange(int i32RequestIndex);
    void OnValueChange(int i32RequestIndex); // it has come further

    Ref<SceneObject> _Obj_MainTap_Template; // hidden; its mark, its label and its badge
    Ref<SceneObject> _Tr_MainTab_Parent;
    List<Ref<SceneObject>> _ObjArr_MainTap, _ImageArr_MainTap_Slash, _ObjArr_MainTap_Badge; // by region
    List<Ref<Text>> _TextArr_MainTap;
    Ref<InfinitScroll> _infinitScroll;
    List<Ref<SceneObject>> List_Obj_NeedObj, List_Obj_NoneNeedObj; // shown with requests, and without
    Ref<SceneObject> _Obj_OnLoadingObj;
    Ref<Text> Text_Currunt_RequestState, Text_Currunt_RemainRefleshCount, _Text_Reflash_Cost;
    Ref<Image> _Image_Reflash_Cost;
    Ref<Button> _Button_Reflash;

    Ref<Text> _Text_ReQuest_Goal, _Text_ReQuest_Explain;
    List<Ref<SceneObject>> _Obj_Reward; // coins and experience
    List<Ref<Text>> _Text_Reward;
    List<Ref<Image>> _Image_Reward;
    List<Ref<ItemIcon_New>> ItemIcon_Reward;
    Ref<SceneObject> _Obj_Cancle;
    Ref<Button> _Obj_Confirm;
    Ref<Image> _Image_Confirm;
    Ref<Text> _Text_Confirm;

    List<int> _List_ListItem; // as they are listed
    int _i32SeletedItem = 0;  // 0 none
    int _i32Last_MainTab = 0; // the region that is shown
    Dictionary<int, bool> Dic_MainTab_Badge;

protected:
    virtual ~RequestBoard() = default;
    virtual int OwnRank() const = 0; // what opens a region
    virtual enum_TextColor TabColor() const = 0;
    virtual void Choose(const Ref<ListItem_Request>& row) = 0;
    virtual void PaintSelection(const Ref<ListItem>& row) = 0;
    virtual std::string GoalOf(const _TextData_Request& request) const;
    virtual const char* StateSpace() const { return ""; } // behind the words of the state line

    void FillRow(int listArr, const Ref<ListItem>& listItem);
    static bool IsFull() { return GetCurEnd_Nomar() + GetCurProcess_Nomal() >= Max_Data(); }
    static void Ask(enum_RequestProcess type, int number, bool lock = true);
    static const _TextData_Request* FindRow(int index);
    static std::shared_ptr<RequestData> FindHeld(int index);

private:
    static int RefreshLimit(); // as many as have a price
    void AddTab();
    void ShowButton(int request);
    Ref<ListItem_Request> RowOf(int request) const;
};
