// The board of a soul fire: a slot for each step, and pictures behind them that rotate.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class Button;
class Image;
class RectTransform;
class SoulFireSlot;
class Text;
class _TextData_SoulFire;
enum class SoulFireInfoType : int32_t;

// On the board slots count from 0. The fires and the steps for which slots stand count from 1.
class SoulFireDetailCon : public Component {
public:
    void OpenGroup(int SoulFireGroupIndex); // shows this fire
    // Draws all slots. Index: how many steps the fire has reached; only a whole fire can be refined, and then each slot
    // shows its level.
    void SetSoulFireSlotsOpen(int Index, SoulFireInfoType eSoulFireInfoType);
    // Marks the slot that comes next; an index behind the last slot hides the mark.
    void SetNextEffectTrPosition(int index);
    void SetCurrentStap(int Index, SoulFireInfoType eSoulFireInfoType); // does both
    // The place and the size of an effect over the slot `Step`, within the window.
    Vector2 GetStepAnchoredPosition(int Step) const;
    Vector3 GetStepScale(int Step) const;
    static Vector3 GetSlotEffSize(const Ref<RectTransform>& rectTr);

    Ref<RectTransform> _RectTr, _NextEffectTr;
    std::string _Circle1ImageName, _Circle2ImageName, _Circle3ImageName, _MainImageName;
    Ref<Image> _Circle1Image, _Circle2Image, _Circle3Image, _MainImage;
    List<Ref<SoulFireSlot>> _Slot;

    SoulFireDetailCon() : Component(Steps::None) {}

protected:
    void Created() override;
    void Enabled() override;
    void Disabled() override;
};

class SoulFireSlot : public Component {
public:
    // The level to which a slot is refined. Both count from 0, unlike the numbers of fires and steps elsewhere.
    static int GetSoulFireEnchantInfo(int listIndex, int stepIndex);
    void SetSoulFire(int SoulFireGroupIndex, int SoulFireStep, int SoulFireEnchant); // the slot stands for this step
    void SetSlotOpen(bool IsOpen, SoulFireInfoType eSoulFireInfoType);               // IsOpen: the step is reached
    void SetSoulFireInfo(); // shows this slot in the panel beside the board
    void ClickSlot() { SetSoulFireInfo(); }

    Ref<Image> _Icon;
    Ref<Text> _Text_Step, _Text_SoulFireEnchant;
    Ref<Button> _Button;
    int _SoulFireGroupIndex = 0, _SoulFireStep = 0, _SoulFireEnchant = 0; // _SoulFireEnchant: the level of the slot
    Ref<RectTransform> _RectTransform_SoulFireEnchantEffect;
    List<Ref<SceneObject>> _Object_SoulFireEnchantEffect; // the effect of a slot at the highest level

    SoulFireSlot() : Component(Steps::None) {}

private:
    void ShowStep(const _TextData_SoulFire* step, bool isReached);
    void ShowLevel(const _TextData_SoulFire* step);
    void Glow(bool isLarge);
    void SetSoulFireEnchantSlot_BGImage();
    void SetSoulFireEnchantMaxEffect_Actvie();
};

class SoulFireRotate : public Component {
public:
    Ref<RectTransform> _RectTr;
    float _RotateSpeed = 60; // degrees a second

protected:
    void Created() override;
    void Enabled() override;
    void Step() override;
};
