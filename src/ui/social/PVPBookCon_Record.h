// The own kills and deaths, page by page, and who the other one was. Each record can be answered once: a death with
// revenge, which leads to the killer, and a kill with mockery.
#pragma once

#include "protocol/Structures.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class Button;
class Image;
class InfinitScroll;
class Text;
enum class PCJob : int32_t;
enum class PCPartisan_2914K : int32_t;
struct KillingBookRecord_New;
struct SP_KillingBook_List;

struct KillRecord {
    explicit KillRecord(const KillingBookRecord_New& record);

    bool bIsCanKill = false;                // the player was killed
    bool bisCanUseFuntion = false;          // it wasn't answered yet
    bool iAssist = false, iAssasin = false; // the player only helped; it came from an ambush
    // The other one.
    PCJob iKillerJob{};
    PCPartisan_2914K e_Partisan{};
    std::string strName, strMunpaName;
    stMunpaSymbolInfo _TargetMunpaSimbolInfo;
    uint32_t TargetUnique = 0;

    uint32_t uPKTime = 0; // server time
    int iPKPoint = 0;     // how the points of player killing changed

    bool CanBeAvenged() const { return bIsCanKill && bisCanUseFuntion; }
    bool CanBeMocked() const { return !bIsCanKill && bisCanUseFuntion; }
};

class ListItem_KillRecord : public ListItem {
public:
    void Set(const std::shared_ptr<KillRecord>& record, bool isChosen);
    void ClickListItem() override;
    void ClickToTeleport(); // revenge
    void ClickToLaugh();

    std::shared_ptr<KillRecord> Record;
    Ref<SceneObject> _Image_Selected;
    Ref<Text> _Text_Time, _Text_Name, _Text_Result, _Text_ResultChange, _Text_MunpaName;
    Ref<Image> _Image_MunpaMark, _Image_MunpaMarkBg, _Image_Assasin, _Btn_Revenge, _Btn_Laugh;

private:
    class PVPBookCon_Record& Panel() const;
};

class PVPBookCon_TargetInfo : public Component {
public:
    void SetTargetInfo(const std::shared_ptr<KillRecord>& data);
    void ClickRevenge();

    Ref<Text> _Text_Name, _Text_Job, _Text_MunpaName;
    Ref<Image> _Image_Job, _Image_MunpaIcon, _Image_MunpaIconBg, _Btn_Revenge;

    PVPBookCon_TargetInfo() : Component(Steps::None) {}

private:
    std::shared_ptr<KillRecord> _KillData;
};

class PVPBookCon_Record : public UICon {
public:
    using Page = List<std::shared_ptr<KillRecord>>;

    void AskForNewest();
    const Page& Newest() const; // empty until they have come
    void ShowAgain();           // what is there
    void SetKillingBookData(const SP_KillingBook_List& packet);
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void Choose(const std::shared_ptr<KillRecord>& record);
    void ClickNextPage();
    void ClickPrevPage();
    // What is said after a fight, as the server knows it.
    void SetMsg(uint32_t onOff, const std::string& win, const std::string& lose, const std::string& monkey);

    // --- Answering a record
    void Revenge(const std::shared_ptr<KillRecord>& record);       // the button of its row: a short question
    void AskForRevenge(const std::shared_ptr<KillRecord>& record); // that beside the list: a question with the price
    void Laugh(const std::shared_ptr<KillRecord>& record);         // mockery
    void Send(const std::shared_ptr<KillRecord>& record);          // without a question
    void RevengeResult(bool Result);

    Ref<InfinitScroll> _infinitScroll;
    Ref<PVPBookCon_TargetInfo> _TargetInfoCon;
    Ref<Text> _Text_CurPage;
    Ref<Button> _NextPageBtn, _PrevPageBtn;
    Ref<SceneObject> _Obj_ListNone;

private:
    const Page* CurPage() const { return dic_killRecordPage.Find(_curPageIdx); } // null while it is asked for
    void GoTo(uint32_t page);
    // No question waits for this: it gets one line more once a free way is known.
    void LookForFreeWay(const std::shared_ptr<KillRecord>& record,
                        const std::function<void(const std::string& line)>& say);

    Dictionary<uint32_t, Page> dic_killRecordPage; // those that have come since it was opened
    uint32_t _curPageIdx = 0, _endPageIdx = 0;
    std::shared_ptr<KillRecord> chosen, inQuestion, answered; // the last one waits for the server
};
