// Joins four guardians or transforms of one grade to a new one. One copy of each always stays with the player.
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
    void Open() override;
    void Close() override;
    void PageReset_AfterSynthesis() override;
    void AddPageData(int index); // lays one copy of it on a page
    void AutoAddPageData();      // fills the pages automatically; works once in three seconds
    void ClickSynthesisRate();

    List<Ref<ListItem_Synthesis>> listItem_Synthesis;
    Ref<Image> Image_Auto;      // the button for AutoAddPageData
    Ref<Text> Text_AwakenPoint; // the points of awakening that joining brings as well
    Ref<SynthesisFailReward> Control_SynthesisBouns;

protected:
    // The differences between guardians and transforms.
    struct Ways {
        const Spirits& All;
        enum_UICon Kind; // the window in which the panel lies
        RewardType Bonus;
        int Request;         // a SpiritKind
        const char* Resting; // the text for pressing AutoAddPageData too soon
    };
    explicit SpiritSynthesis(const Ways& ways) : ways(ways) {}
    virtual SpiritIcon& IconOf(const ListItem_Synthesis& place) const = 0;

    int GradeOf(int piece) const override;
    int HeldOf(int piece) const override;
    List<int> Joinable() const override;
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
