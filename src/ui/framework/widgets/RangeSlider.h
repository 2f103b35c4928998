// A slider with two handles, which selects a part of a range. The player can drag either handle, press beside them to
// move the nearer one there, or drag the bar between them to shift the whole selection.
//
//     RangeSlider MaxValue=9 WholeNumbers=true onMaxValueChanged …       see content/layout/widgets/RangeSlider.layout
#pragma once

#include "engine/EnumMember.h"
#include "engine/Handlers.h"
#include "engine/ui/Control.h"

class RectTransform;

class RangeSlider : public Control, public DragHandler {
public:
    // --- The range. Neither of its ends can pass the other, and the selection is kept inside of it
    float MaxValue() const { return m_f_MaxValue; }
    float MinValue() const { return m_f_MinValue; }
    void SetMaxValue(float value);
    void SetMinValue(float value);
    void SetWholeNumbers(bool on);

    // --- The selection. Neither end passes the other one.
    float CurMaxValue() const;
    float CurMinValue() const;
    void SetMax(float input, bool sendCallback = true);
    void SetMin(float input, bool sendCallback = true);
    // The ends of the selection as parts of the range, from 0 to 1. Both are 0 for a range without length.
    float NomalizedCurMaxValue() const { return PartOf(curMaxValue); }
    float NomalizedCurMinValue() const { return PartOf(curMinValue); }
    void SetNomalizedCurMaxValue(float part) { SetMax(ValueAt(part)); }
    void SetNomalizedCurMinValue(float part) { SetMin(ValueAt(part)); }
    Handlers<float> onMaxValueChanged, onMinValueChanged;

    enum class Axis { Horizontal, Vertical };
    Axis axis = Axis::Horizontal;
    Ref<SceneObject> BackGround;                           // the track
    Ref<RectTransform> m_FillRect;                         // the bar between the handles, which moves within its parent
    Ref<RectTransform> m_Rect_maxHandle, m_Rect_minHandle; // the handles, which move within their parent
    // When both ends are equal, each handle is drawn this far away from them, so that the player can take either. A
    // part of the range.
    float HandleOffset = 0.3f;

    void OnPointerDown(PointerData& pointer) override;
    void OnDrag(PointerData& pointer) override;

    RangeSlider() : Control(Steps::None) {}

protected:
    void Enabled() override;
    void CopiedFrom(const Component& original, const CopyMap& copies) override;
    virtual void UpdateVisuals();

private:
    float ClampValue(float input) const;
    float PartOf(float value) const;
    float ValueAt(float part) const;
    bool MayDrag(const PointerData& pointer) const;
    std::optional<float> PartAt(Vector2 pointer) const;
    void UpdateDrag(const PointerData& pointer);
    void ShiftTo(float middle);

    float m_f_MaxValue = 1, m_f_MinValue = 0, curMaxValue = 0, curMinValue = 0;
    bool m_WholeNumbers = false;
};

EnumMembers MembersOf(RangeSlider::Axis);
