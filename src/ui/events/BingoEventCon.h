// The page of the bingo: tickets mark cells of a board, whole lines give rewards, and so does the number of them.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class Image;
class ItemIcon_New;
class Text;
struct EventData_2;

// A cell of the board, or the reward of a line beside it.
class ListItem_Event_BingoCell : public Component {
public:
    void ClickBingoCell(int index); // asks for it, with a ticket
    void Attain();                  // with a stamp
    void ShowStamp();
    void HideStamp();
    void Clear();

    Ref<ItemIcon_New> itemIcon_New;
    Ref<SceneObject> Go_AttainCheck, EFF_Stamp;
    bool bAttain = false;
    int iAttendIndex = 0;

    ListItem_Event_BingoCell() : Component(Steps::None) {}
};

class ListItem_Bingo_Reward : public Component {
public:
    void ClickReceive();

    Ref<Text> text_Bingo_Count;
    Ref<Image> btn_Receive, image_Block; // the second covers what was received
    Ref<ItemIcon_New> itemIcon_New;
    int iAttendIndex = 0, iAttachCount = 0; // the bingos that it takes
    bool bReceive = false;

    ListItem_Bingo_Reward() : Component(Steps::None) {}
};

// Shows what a cell holds before the ticket is spent on it.
class UICon_Confirm_BingoDetail : public UICon {
public:
    using UICon::Open;
    void Open(const EventData_2& reward, std::function<void()> accept);
    void Accept();
    void OpenSound() override;

    Ref<ItemIcon_New> itemIcon;
    Ref<Text> text_Explain;

private:
    std::function<void()> accepted;
};

class BingoEventCon : public Component {
public:
    void Open();
    void UpdateUI(); // counts and buttons

    // --- Presses
    void ClickRandom();
    void ClickChoice(); // the next cell that is pressed takes the ticket
    void CancelChoice();
    void ClickBingo(int index);
    void ClickReset();
    void ClickResetConfirm(bool confirm);

    // --- What the server says to
    void Renew(); // a round may have ended
    void UpdateBingoBoard(int index);
    void UpdateBingoLine(int index);
    void CumReceiveCheck(int index);
    void ResetBingoBoard();

    List<Ref<ListItem_Event_BingoCell>> list_Bingo_Cell, list_Bingo_Reward_Line;
    List<Ref<ListItem_Bingo_Reward>> list_Bingo_Accumulate_Reward;
    Ref<Image> btn_Random, btn_Choice, btn_Reset;
    Ref<Text> text_Random_Ticket_Count, text_Choice_Ticket_Count;
    Ref<Text> text_Earn_Ticket_Count, text_Bingo_Accumulate_Count, text_Bingo_Reset_Count, Text_Period;
    Ref<UICon_Confirm_BingoDetail> Confirm_BingoDetail;
    Ref<Image> image_Block, image_Eff; // shown while a cell is being chosen; flashes when the board is cleared
    bool bClickChoice = false;

    // --- What the labels tell
    int i32Random_Ticket_Count = 0, i32Choice_Ticket_Count = 0; // in the bag
    int i32Earn_Ticket_Count = 0;                               // today
    int i32Bingo_Count = 0, i32Bingo_Accumulate_Count = 0;      // whole lines: on this board, and ever
    int i32Bingo_Reset_Count = 0;

    BingoEventCon() : Component(Steps::None) {}

private:
    void FillBoard();
};
