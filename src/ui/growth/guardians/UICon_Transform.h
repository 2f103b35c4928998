// The window of transforms, which change the player's look and stats.
#pragma once

#include "ui/growth/guardians/Control_TransformInfo_Combine.h"
#include "ui/growth/guardians/SpiritSynthesis.h"
#include "ui/growth/guardians/SpiritWindow.h"

class Control_TransformRedraw;
class Control_TransformSujib;
class RectTransform;

// Gives SpiritWindow the panels of this window through four getters. They dereference the fields
// below, so those have to be set before the base class asks.
class UICon_Transform : public SpiritWindow {
public:
    UICon_Transform();
    void OpenSound() override;
    void Close() override;
    SpiritInfo& Info() const override { return *Control_TransformInfo_Combine; }
    SpiritSynthesis& Synthesis() const override { return *TransformSynthesisCon; }
    // Defined in the .cpp, because Control_TransformSujib is only declared here and returning it
    // as its base needs the full class.
    SpiritCollection& Collection() const override;
    RedrawPanel& Redraws() const override;
    void UpdateTransform_Badge() { UpdateBadge(); }

    // The leading :: is needed because the field has the same name as its class.
    Ref<::Control_TransformInfo_Combine> Control_TransformInfo_Combine;
    Ref<::Control_TransformSujib> Control_TransformSujib;
    Ref<Control_TransformRedraw> Control_Transform_Redraw;
    Ref<::TransformSynthesisCon> TransformSynthesisCon;
    Ref<RectTransform> Rect_ListCon;
    Ref<SceneObject> StatCon;

protected:
    void ShowSides(const PageKind& page) override;
    void Redress(PC& own) override;
};
