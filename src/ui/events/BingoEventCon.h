// The page of the event window for bingo: the player marks cells of a board with tickets. Each full line gives a
// reward, and so does the number of all lines so far.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/DialogWindow.h"

class Image;
class ItemIcon_New;
class Text;
struct EventData_2;

// A cell of the board, or the reward beside a line.
class ListItem_Event_BingoCell : public Component {
public:
    void ClickBingoCell(int index); // asks the server to mark that cell of the board for a ticket
    void Attain();                  // marks the cell, with a stamp
    void ShowStamp();
    void HideStamp();
    void Clear();

    Ref<ItemIcon_New> itemIcon_New;
    Ref<SceneObject> Go_AttainCheck, EFF_Stamp;
    bool bAttain = false; // it is marked, or the line is full
    int iAttendIndex = 0; // its place on the board, or the line's number

    ListItem_Event_BingoCell() : Component(Steps::None) {}
};

class ListItem_Bingo_Reward : public Component {
public:
    void ClickReceive();

    Ref<Text> text_Bingo_Count;
    Ref<Image> btn_Receive, image_Block; // image_Block covers a reward that was taken
    Ref<ItemIcon_New> itemIcon_New;
    int iAttendIndex = 0, iAttachCount = 0; // its place in the list; how many full lines it needs
    bool bReceive = false;                  // the player has taken it

    ListItem_Bingo_Reward() : Component(Steps::None) {}
};

// Shows the reward of a cell and asks whether to spend a ticket on it.
class UICon_Confirm_BingoDetail : public DialogWindow {
public:
    using UICon::Open;
    void Open(const EventData_2& reward, std::function<void()> accept);
    void Accept();

    Ref<ItemIcon_New> itemIcon;
    Ref<Text> text_Explain;

private:
    std::function<void()> accepted;
};

class BingoEventCon : public Component {
public:
    void Open();
    void UpdateUI(); // shows the counts, and which buttons can be pressed

    // --- Presses
    void ClickRandom();
    void ClickChoice(); // then the player presses the cell that he wants to mark
    void CancelChoice();
    void ClickBingo(int index); // a cell: marks it after ClickChoice, otherwise shows the details of its reward
    void ClickReset();
    void ClickResetConfirm(bool confirm);

    // --- The server's answers
    void Renew();                     // shows the board again, as a new round may have begun
    void UpdateBingoBoard(int index); // that cell is marked
    void UpdateBingoLine(int index);  // that line is full, and its reward given
    void CumReceiveCheck(int index);  // that reward for the number of lines is taken
    void ResetBingoBoard();           // the board begins anew

    List<Ref<ListItem_Event_BingoCell>> list_Bingo_Cell, list_Bingo_Reward_Line;
    List<Ref<ListItem_Bingo_Reward>> list_Bingo_Accumulate_Reward;
    Ref<Image> btn_Random, btn_Choice, btn_Reset;
    Ref<Text> text_Random_Ticket_Count, text_Choice_Ticket_Count;
    Ref<Text> text_Earn_Ticket_Count, text_Bingo_Accumulate_Count, text_Bingo_Reset_Count, Text_Period;
    Ref<UICon_Confirm_BingoDetail> Confirm_BingoDetail;
    // image_Block: shown while the player chooses a cell; image_Eff: flashes when the board is cleared.
    Ref<Image> image_Block, image_Eff;
    bool bClickChoice = false;

    int i32Random_Ticket_Count = 0, i32Choice_Ticket_Count = 0; // tickets in the bag

    BingoEventCon() : Component(Steps::None) {}

private:
    void FillBoard();
};
