// Makes a guardian or a transform out of four of a grade. One copy of each always stays with the player.
#pragma once

#include "ui/growth/synthesis/SynthesisPages.h"

class ListItem_Synthesis;
class SpiritIcon;
class SpiritWindow;
class Spirits;
class SynthesisFailReward;
enum class RewardType : int32_t;

class SpiritSynthesis : public SynthesisPages {
public:
    static void TellNoEvents(); // those of events aren't joined, since nothing better could come out

    void Open() override;
    void Close() override;
    void PageReset_AfterSynthesis() override;
    void AddPageData(int index); // one copy of it becomes material
    void PageReset_Combine();    // gives all material back, without listing anew
    void AutoAddPageData();      // every three seconds at most
    void ClickSynthesisRate();

    List<Ref<ListItem_Synthesis>> listItem_Synthesis;
    Ref<Text> Text_AwakenPoint; // what joining brings besides
    Ref<SynthesisFailReward> Control_SynthesisBouns;

protected:
    // In what the twins differ.
    struct Ways {
        const Spirits& All;
        enum_UICon Kind; // of the window
        RewardType Bonus;
        int Request;         // a SpiritKind
        const char* Resting; // told when AutoAddPageData is pressed too soon
    };
    explicit SpiritSynthesis(const Ways& ways) : ways(ways) {}
    virtual SpiritIcon& IconOf(const ListItem_Synthesis& place) const = 0;

    int GradeOf(int piece) const override;
    int HeldOf(int piece) const override;
    void SetHeld(int piece, int count) override;
    void ShowSeat(int seat, int piece) override;
    void RefreshList() override;
    void Send(const List<int>& pieces) override;
    void CostShown(int64_t total) override;

private:
    SpiritWindow& Window() const;

    const Ways ways;
};

class SuhoSynthesisCon : public SpiritSynthesis {
public:
    SuhoSynthesisCon();
    void SynthesisNetworkResult(std::span<const int> Id);

protected:
    SpiritIcon& IconOf(const ListItem_Synthesis& place) const override;
};

class TransformSynthesisCon : public SpiritSynthesis {
public:
    TransformSynthesisCon();
    void SynthesisNetworkResult(std::span<const int> Id);

protected:
    SpiritIcon& IconOf(const ListItem_Synthesis& place) const override;
};
