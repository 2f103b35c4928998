// The window of guardians, which the code also calls Suho or Sinsu (divine beasts).
#pragma once

#include "ui/growth/guardians/Control_SuhoInfo_Combine.h"
#include "ui/growth/guardians/SpiritSynthesis.h"
#include "ui/growth/guardians/SpiritWindow.h"

class Control_SuhoGrow_SuhoOverResult;
class Control_SuhoPreview;
class Control_SuhoRedraw;
class Control_SynthesisBouns;
class Control_SuhoSujib;
class ListItem_Suho;

class UICon_Suho : public SpiritWindow {
public:
    UICon_Suho();
    void Close() override;
    SpiritInfo& Info() const override { return *Control_SuhoInfo_Combine; }
    SpiritSynthesis& Synthesis() const override { return *SuhoSynthesisCon; }
    SpiritCollection& Collection() const override;
    RedrawPanel& Redraws() const override;
    void ClickMainTab(int tab) override; // tab: a SuhoUITab
    void UpdateSuho_Badge() { UpdateBadge(); }

    // --- Panels that lie over the details. The player picks guardians for them in the list
    void OpenGrowth(const std::string& panel); // panel: name of its class
    void Picked(const Ref<ListItem_Suho>& row);
    void OpenPreview(); // for the chosen guardian

    Ref<::Control_SuhoInfo_Combine> Control_SuhoInfo_Combine;
    Ref<::Control_SuhoRedraw> Control_SuhoRedraw;
    Ref<Control_SynthesisBouns> ConfirmedGifts; // gifts for keeping many drawn guardians
    Ref<::SuhoSynthesisCon> SuhoSynthesisCon;
    Ref<Control_SuhoSujib> _Control_Suho_Collect_New; // the whole page; Control_Suho_Collect_New is only a panel on it
    Ref<::Control_SuhoPreview> Control_SuhoPreview;
    Ref<::Control_SuhoGrow_SuhoOverResult> Control_SuhoGrow_SuhoOverResult;
    Ref<SceneObject> InnerMainCon, ListCon;

protected:
    void AllOff() override;
    void ShowSides(const PageKind& page) override;
    void Redress(PC& own) override;
};
