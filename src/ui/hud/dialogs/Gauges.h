// Small windows that show that something takes its time: gathering and making.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class Button;
class Image;
class ParticleSystem;
class Skeleton;
class Slider;
class Text;
enum class MakeType : int32_t;

// What is made, how often, and the materials that the player has chosen for it.
struct MakeOrder {
    int iMakeIndex = 0, iMakeCnt = 0;
    List<int> iMakeMaterial;
};

// Making and cooking. When the gauge is full the screen goes dark until the result is there.
class UICon_Confirm_MakeGauge : public UICon {
public:
    void OpenSound() override;
    using UICon::Open;
    void Open(int makeindex, int makecnt, int makematerial_1, int makematerial_2, int makematerial_3,
              int makematerial_4, int makematerial_5, int makematerial_6, MakeType _Type);
    void Close() override; // the next one begins anew
    void SetRect();

    Ref<Text> Text_Title;
    Ref<Slider> Slider_Gage;
    Ref<Button> Btn_Close;
    float fTimer = 3, fSavetTimer = 3, fCurTime = 0; // seconds; a timer of 0 stands still
    float fScale = 0;
    MakeOrder Order;
    Ref<SceneObject> _Food_Make, _Item_Make; // the figures
    Ref<ParticleSystem> food_make, item_make;
    Ref<Skeleton> item_anim, food_anim;
    MakeType maketype{};

protected:
    void Created() override;
    void Enabled() override;
    void Step() override;

private:
    void PutAway();
};

class UICON_Confirm_GetheringGage : public UICon {
public:
    void OpenSound() override;
    void ConfirmGage(const std::string& _title, float _fTimer);

    Ref<Image> Img_Gage;
    Ref<Text> Text_Title;
    float fTimer = 0, fCurTime = 0; // seconds

protected:
    void Enabled() override;
    void Step() override;

private:
    void Restart();
};
