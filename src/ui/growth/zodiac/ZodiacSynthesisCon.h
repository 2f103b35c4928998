// Joins four zodiac stones of a grade to a new one.
#pragma once

#include "ui/framework/SynthesisCon_Interface.h"
#include "ui/growth/synthesis/SynthesisPages.h"

#include <span>

class Image;
class ListItem_ZodiacSynthesis;

class ZodiacSynthesisCon : public SynthesisPages, public SynthesisCon_Interface {
public:
    // --- For the draw window
    bool CheckListCnt() const override { return !List_SynthesisMaterials.Empty(); }
    int LeftSynthesisPage() const override { return (List_SynthesisMaterials.Count() + AtOnce - 1) / AtOnce; }
    int GetInitSynthesisPage() const override { return InitSynthesisPage; }
    void ResetSynthesisList() override { SynthesisPages::ResetSynthesisList(); }
    void PageReset_AfterSynthesis() override;

    void ClickSynthesis();
    void Synthesis(); // the next request
    void SynthesisNetworkResult(std::span<const int> made);
    void ClickAuto(); // every three seconds at most
    void ClickSynthesisRate();
    void ClickSkipBtn();

    int currentSubTab = 0; // of the window's list
    List<Ref<ListItem_ZodiacSynthesis>> Materials;
    List<Ref<Text>> _List_MaterialCountText; // pages by grade
    Ref<Text> Text_StoneCost;
    Ref<Image> _AutoEquipBtnCool, Image_Synthesis;
    Ref<SceneObject> Obj_SkipCheckMark, Obj_SynthesisEffect;

protected:
    void Enabled() override;
    void Disabled() override;
    int GradeOf(int piece) const override;
    int HeldOf(int piece) const override;
    void SetHeld(int piece, int count) override;
    void ShowSeat(int seat, int piece) override;
    void RefreshList() override;
    void Send(const List<int>& pieces) override;
    void ButtonActive(bool ison) override;
    void MaterialsChanged() override;
    void CostShown(int64_t total) override;

private:
    Routine SetCool();

    int InitSynthesisPage = 0;
    float fRefreshTime = 0;
};
