// What the window of requests and the page of requests in the quest window have in common. There is a tab for each
// region, a list of its requests, and the chosen one with its buttons. The server is asked for a region when its tab is
// pressed; the handlers of its answers tell the boards what has changed (RequestBoards below).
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
    // Asks the server for all requests. What is known of a region counts until its new list has come. NeedLock: the
    // input is locked until then.
    static void Request_To_Server_AllRequestData(bool NeedLock);
    // By region, whether it is open to the player. bCheck_CurDataRequest: a region is also open when the player has a
    // request there, even if his rank is too low.
    Dictionary<int, bool> GetTab_OnOff(bool bCheck_CurDataRequest) const;
    // The same for any rank. needed: the least rank for each region
    static Dictionary<int, bool> OpenRegions(int rank, const Dictionary<int, int>& needed, bool withHeld);
    void SetMainTab(); // shows the tabs of the open regions
    // the player has pressed a region's tab: asks the server for its requests
    virtual void ClickMainTabForRequest(int i32arr);
    void ClickMainTab(int i32MainTab); // lists the requests of the region that are known; the chosen one stays chosen
    void SortListItem();
    void Update_CurruntState(); // the lines below the list: how many requests he has, and what new ones cost
    virtual void Update_Badge();

    // --- The chosen request (RequestBoard_Details.cpp)
    void SetDetailInfo(int i32RequestIndex);
    void DetailInfoToNull(); // shows no request
    void UpdateDetailInfo();

    // --- The buttons of the chosen request (RequestBoard_Actions.cpp). bNeedMsg: a toast tells why not
    void ClickConfirm();                              // accepts the request, leads to its place or takes its reward
    void ClickCancle();                               // asks whether to give the request up
    static void ClickCancleToServer(int i32CancleId); // gives it up
    static std::string GiveUpQuestion(int request);   // asks before that, and says what is lost
    static void ClickRequestWarp(int i32SeletedItem); // asks whether to go to the request's place
    static bool Check_RequestWarp(int TryRequestIndex, bool bNeedMsg); // whether the player can go there now
    void ClickReflesh(); // asks whether to pay for new requests in this region
    // whether the player can get new requests in this region, and pay for them
    bool CheckReflesh(bool bNeedMsg, int i32CurLocal) const;

    // --- How many requests the player may have a day; how many he has finished today, and how many are running
    static int Max_Data();
    static int GetCurEnd_Nomar();
    static int GetCurProcess_Nomal();
    static int GetCurEnd_Scroll(); // requests from scrolls are counted separately and have no limit
    static int GetCurProcess_Scroll();

    // --- Changes
    void OnChange_QuestList(int i32Local); // the region has other requests now
    void OnRequestStateChange(int i32RequestIndex);
    void OnValueChange(int i32RequestIndex); // the request has made progress

    // hidden; a tab is a copy of it. Its children are the mark, the label and the dot.
    Ref<SceneObject> _Obj_MainTap_Template;
    Ref<SceneObject> _Tr_MainTab_Parent;
    List<Ref<SceneObject>> _ObjArr_MainTap, _ImageArr_MainTap_Slash, _ObjArr_MainTap_Badge; // by region
    List<Ref<Text>> _TextArr_MainTap;
    Ref<InfinitScroll> _infinitScroll;
    // shown when the region has requests; shown when it has none
    List<Ref<SceneObject>> List_Obj_NeedObj, List_Obj_NoneNeedObj;
    Ref<SceneObject> _Obj_OnLoadingObj;
    Ref<Text> Text_Currunt_RequestState, Text_Currunt_RemainRefleshCount, _Text_Reflash_Cost;
    Ref<Image> _Image_Reflash_Cost;
    Ref<Button> _Button_Reflash;

    Ref<Text> _Text_ReQuest_Goal, _Text_ReQuest_Explain;
    List<Ref<SceneObject>> _Obj_Reward; // the boxes of coins and experience
    List<Ref<Text>> _Text_Reward;
    List<Ref<Image>> _Image_Reward;
    List<Ref<ItemIcon_New>> ItemIcon_Reward;
    Ref<SceneObject> _Obj_Cancle;
    Ref<Button> _Obj_Confirm;
    Ref<Image> _Image_Confirm;
    Ref<Text> _Text_Confirm;

    List<int> _List_ListItem; // in the order of the list
    int _i32SeletedItem = 0;  // 0: none
    int _i32Last_MainTab = 0; // the region that is shown
    Dictionary<int, bool> Dic_MainTab_Badge;

protected:
    virtual ~RequestBoard() = default;
    // The player's rank, on which it depends which regions are open, and the least rank for each region. Some boards go
    // by titles, others by levels.
    virtual int OwnRank() const = 0;
    virtual const Dictionary<int, int>& NeededRanks() const = 0;
    virtual enum_TextColor TabColor() const = 0;
    virtual void Choose(const Ref<ListItem_Request>& row) = 0;
    virtual void PaintSelection(const Ref<ListItem>& row) = 0;
    virtual std::string GoalOf(const _TextData_Request& request) const;

    void FillRow(int listArr, const Ref<ListItem>& listItem);
    static bool IsFull() { return GetCurEnd_Nomar() + GetCurProcess_Nomal() >= Max_Data(); }
    static void Ask(enum_RequestProcess type, int number, bool lock = true);
    static const _TextData_Request* FindRow(int index);
    static std::shared_ptr<RequestData> FindHeld(int index);

private:
    static int RefreshLimit(); // how often the player can get new requests; the table has a price for each time
    void AddTab();
    void ChooseFirst(); // the first request of the list
    void ShowButton(int request);
};

// Tells the boards with requests what has changed, if they are open: the window of requests, and the page in the quest
// window.
namespace RequestBoards {
void ListChanged(int region); // the region has other requests now
void StateChanged(int request);
void ValueChanged(int request); // the request has made progress
} // namespace RequestBoards
