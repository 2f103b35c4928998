// The record book: pictures whose pieces are registered with materials, each for an option. A whole picture tells its
// story and gives a reward. Tales are records that end.
#pragma once

#include "engine/Containers.h"
#include "ui/books/RecordPieceInfo.h"
#include "ui/framework/UICon.h"

class Button;
class ListItem_RecordBookPiece;
class _TextData_RecordBook;
struct ChronicleBookData;

class UICon_Book_Record : public UICon {
public:
    void Open() override; // goes on with a choice of options that was left open
    void Close() override;

    // --- What is shown. All of this waits while an option has to be chosen.
    void ClickMainTab(int iTab);
    void ClickSubTab(int iIndex); // a record
    void GoToPage(int page);
    void NextPage() { GoToPage(_currentPage + 1); }
    void PrevPage() { GoToPage(_currentPage - 1); }
    void ChoosePiece(const Ref<ListItem_RecordBookPiece>& slot);
    void InfoConActive(bool bActive); // the panel of a piece, or else that of the record
    void ClickExceptCompletedItems(); // the record's stats instead of its reward
    void ClickShowStoryCheckMark();
    void ClickShowPieceLineCheckMark();
    void ClickReceiveReward();

    // --- News
    bool Shows(uint32_t record) const;
    bool GoOnWithChoice(); // that was left open; false without one
    void PieceRegistered(const ChronicleBookData& record, uint32_t piece);
    void SetPieceList();
    void UpdatePiece(uint32_t pieceIndex); // was registered
    void UpdateContentsPower();
    bool RecordBook_BadgeCheck(); // some record of this tab can go on
    void Set_ReceiveRewardButton();

    Ref<Image> Image_RecordBG, Img_PieceLineBG;
    Ref<SceneObject> _Obj_PeriodCon, _Obj_StoryCon, _Obj_ShowStoryButtonOBJ;
    Ref<Text> Text_Period, _Text_Story;
    // By main tab, and by record.
    List<Ref<Text>> Text_MainTab, Text_SubTab;
    List<Ref<SceneObject>> List_MainTabSelected_Obj, List_MainTab_Badge;
    List<Ref<SceneObject>> List_Btn_SubTab, List_Obj_SelectedObject, List_Obj_SubTabBadge;
    Ref<SceneObject> Go_InfoCon, Go_AllStatInfoCon, Go_AllStat, _Obj_StatListNone;
    Ref<Text> _Text_Stat, _Text_Power, Text_Progress;
    Ref<SceneObject> Img_CheckMark, Img_StoryCheckMark, Img_PieceLineCheckMark;
    Ref<SceneObject> RewardCon, _Obj_RewardCompleted;
    Ref<ItemIcon_New> _RewardIcon;
    Ref<Text> Text_RewardItem, Text_RewardTitle;
    Ref<Image> Btn_ReceiveReward;
    Ref<SceneObject> RecordListCon, TaleListCon; // hold the pieces
    Ref<SceneObject> PageCon;
    List<Ref<SceneObject>> List_PageOnObj;
    Ref<Button> _btnPrev, _btnNext;
    Ref<RecordPieceInfo> _RecordPieceInfo;
    Ref<RecordOptionCon> _RecordOptionCon; // in that panel

    List<Ref<ListItem_RecordBookPiece>> listItem_RecordBookPieces;
    List<int> list_PieceID; // of the record

protected:
    void Created() override;

private:
    bool IsPagedTab() const;
    int PiecesPerPage() const;
    std::shared_ptr<ChronicleBookData> State(const char* asker) const; // none without one; a warning names the asker
    void TabNameSet();
    void ShowPictures();
    void ShowPeriod();
    void UpdatePageUI();
    void ShowPiece(int place);
    void DropSelection();
    void Set_RewardCon();
    void AllStat_Setting();
    bool Toggle(const Ref<SceneObject>& mark);

    const _TextData_RecordBook* textData = nullptr;
    int iMainTab = -1;
    int _currentPage = 0, _totalPages = 1;
};
