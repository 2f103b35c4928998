// The small picture of a guardian or a transform, with the frame of its grade, its name where the layout has one, and a
// mark for each step of its awakening. It hands a press to the button that it lies in; alone it tells its name.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class Spirits;
class Text;
enum class SuhoIcon_e_State : int32_t;

class SpiritIcon : public Component {
public:
    // An unknown index hides the picture and leaves everything else as it was.
    virtual void SetIcon(int id) = 0;
    void SetGradeBg(int _Rank); // 1 to 7; below 0 nothing changes
    void SetAwakenImage(int iAwakenStep);
    void InitIcon();
    void ClickItemIcon();
    static std::string ProcessText(const std::string& text); // a name in lines of seven characters

    const Spirits& All;
    Ref<Image> Image_GradeBg;    // seen while there are no marks of the rank
    List<Ref<Image>> Image_Rank; // may be empty
    Ref<Text> text_Name;         // most have none
    List<Ref<SceneObject>> _AwakenImage_Arr;

protected:
    explicit SpiritIcon(const Spirits& all) : Component(Steps::None), All(all) {}
    void Created() override;
    bool Show(int id); // false when there is no such row
    virtual const Ref<Image>& Portrait() const = 0;
    virtual int& ShownIndex() = 0;
};

class SuhoIcon : public SpiritIcon {
public:
    SuhoIcon();
    void SetIcon(int id) override;
    void SetIcon_Null();
    SuhoIcon_e_State EState() const { return _eState; }

    Ref<Image> Image_SinSu;
    int SinSuID = 0; // stays while the picture is hidden

protected:
    const Ref<Image>& Portrait() const override { return Image_SinSu; }
    int& ShownIndex() override { return SinSuID; }

private:
    SuhoIcon_e_State _eState{};
};

class TransformIcon : public SpiritIcon {
public:
    TransformIcon();
    void SetIcon(int id) override;

    Ref<Image> Image_Transform;
    int Image_TransformID = 0;

protected:
    const Ref<Image>& Portrait() const override { return Image_Transform; }
    int& ShownIndex() override { return Image_TransformID; }
};
