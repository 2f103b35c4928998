// The record book: pictures made of pieces. The player registers each piece with materials and gets an option for it. A
// complete picture tells its story and gives a reward. Tales are records that can only be completed for a time.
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
    void Open() override; // if the player still has to choose an option, it shows that piece
    void Close() override;

    // --- What is shown. While the player has to choose an option, none of this works, and a message says so.
    void ClickMainTab(int iTab);
    void ClickSubTab(int iIndex); // iIndex: the place of the record in its tab
    void GoToPage(int page);
    void NextPage() { GoToPage(_currentPage + 1); }
    void PrevPage() { GoToPage(_currentPage - 1); }
    void ChoosePiece(const Ref<ListItem_RecordBookPiece>& slot);

    void ClickExceptCompletedItems(); // switches between the record's reward and its stats
    void ClickShowStoryCheckMark();
    void ClickShowPieceLineCheckMark();
    void ClickReceiveReward();

    // --- News
    bool Shows(uint32_t record) const;
    bool GoOnWithChoice(); // shows the piece whose option the player still has to choose; false if there is none
    void PieceRegistered(const ChronicleBookData& record, uint32_t piece);
    void SetPieceList();
    // Shows the piece as registered. pieceIndex: its number within the record, from 1, or its index in the table.
    void UpdatePiece(uint32_t pieceIndex);
    void UpdateContentsPower();
    void RecordBook_BadgeCheck(); // shows the red dots of the tabs and records where the player can do something
    void Set_ReceiveRewardButton();

    Ref<Image> Image_RecordBG, Img_PieceLineBG;
    Ref<SceneObject> _Obj_PeriodCon, _Obj_StoryCon, _Obj_ShowStoryButtonOBJ;
    Ref<Text> Text_Period, _Text_Story;
    // The first ones are for the main tabs, those with "Sub" for the records.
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
    Ref<SceneObject> RecordListCon, TaleListCon; // the parents of the pieces
    Ref<SceneObject> PageCon;
    List<Ref<SceneObject>> List_PageOnObj;
    Ref<Button> _btnPrev, _btnNext;
    Ref<RecordPieceInfo> _RecordPieceInfo;
    Ref<RecordOptionCon> _RecordOptionCon; // a part of _RecordPieceInfo

    List<Ref<ListItem_RecordBookPiece>> listItem_RecordBookPieces;
    List<int> list_PieceID; // the pieces of the present record

protected:
    void Created() override;

private:
    void ShowTab(int iTab);
    void ShowRecord(int place); // the place of the record in its tab
    void ShowPage(int page);
    void ShowPiece(int place); // the place of the piece in the record
    void OpenPiece(const Ref<ListItem_RecordBookPiece>& slot);
    void InfoConActive(bool bActive); // true: the panel of a piece; false: that of the record
    bool IsPagedTab() const;
    int PiecesPerPage() const;
    // Null if the server has sent none; then a warning in the log names the asker.
    std::shared_ptr<ChronicleBookData> State(const char* asker) const;
    void TabNameSet();
    void ShowPictures();
    void ShowPeriod();
    void UpdatePageUI();
    void DropSelection();
    void Set_RewardCon();
    void AllStat_Setting();
    bool Toggle(const Ref<SceneObject>& mark);

    const _TextData_RecordBook* textData = nullptr;
    int iMainTab = -1;
    int _currentPage = 0, _totalPages = 1;
};
