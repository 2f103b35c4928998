// Joins four zodiac stones of the same grade to a new one.
#pragma once

#include "ui/growth/synthesis/SynthesisPages.h"

class ListItem_ZodiacSynthesis;

class ZodiacSynthesisCon : public SynthesisPages {
public:
    void ClickSynthesis() { StartSynthesis(); }
    void SynthesisNetworkResult(std::span<const int> made); // made: the new stones
    void ClickAuto(); // fills the pages automatically; works once in three seconds
    void ClickSynthesisRate();

    List<Ref<ListItem_ZodiacSynthesis>> Materials;
    Ref<Text> Text_StoneCost;
    Ref<Image> Image_Auto; // the button for ClickAuto

protected:
    void Enabled() override;
    void Disabled() override;
    int GradeOf(int piece) const override;
    int HeldOf(int piece) const override;
    List<int> Joinable() const override;
    void SetHeld(int piece, int count) override;
    void ShowSeat(int seat, int piece) override;
    void RefreshList() override;
    void Send(const List<int>& pieces) override;
    void MaterialsChanged() override;
    void AfterRefusal() override; // keeps the stones that haven't been sent yet
};
