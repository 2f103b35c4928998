// Joins four eight stones of the same board and grade to a new one.
#pragma once

#include "ui/growth/synthesis/SynthesisPages.h"

class Control_SynthesisBouns;
class ListItem_EightStone;
class ListItem_Synthesis;
class UICon_EightStone;

class Control_EightStone_Synthesis : public SynthesisPages {
public:
    void Open() override;
    void Close() override;
    void AddPageData(const Ref<ListItem_EightStone>& row); // puts a stone of this row on a page
    void AutoAddPageData();
    void OnClickBlack(); // the board whose stones are joined
    void OnClickWhite();
    void SynthesisNetworkResult(std::span<const int> made);

    List<Ref<ListItem_Synthesis>> listItem_Synthesis;
    Ref<Image> Image_Black, Image_White;
    Ref<Image> Image_Auto; // the button for AutoAddPageData
    Ref<Text> Text_Black, Text_White;
    Ref<Text> Text_Chance; // the chance of a better grade
    // How many pages of each grade from 1 to 4 are ready.
    Ref<Text> Text_NormalCnt, Text_HighCnt, Text_RareCnt, Text_HeroCnt;
    Ref<::Control_SynthesisBouns> Control_SynthesisBouns;

protected:
    int GradeOf(int piece) const override;
    int HeldOf(int piece) const override;
    List<int> Joinable() const override;
    void SetHeld(int piece, int count) override;
    void ShowSeat(int seat, int piece) override;
    void RefreshList() override;
    void Send(const List<int>& pieces) override;
    void CostShown(int64_t total) override;

private:
    UICon_EightStone& Window() const;
    void ShowBoard(int board);
};
