// The small picture of a guardian or transform. It has the frame of its grade, a star for each step of its awakening,
// and in some layouts the name, or a mark when it is in use. If it lies in a button, a press goes to that button;
// otherwise it shows the name.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Animator;
class Image;
class Spirits;
class Text;

// What the icon shows.
enum class SuhoIcon_e_State : int32_t { Suho = 0, Item = 1, None = 2 };

class SpiritIcon : public Component {
public:
    // An unknown index only hides the picture; the rest stays as it was.
    virtual void SetIcon(int id) = 0;
    // The same for copies that the player gives away. The one in use stays his, so they have no mark for that.
    void SetSpareIcon(int id);
    virtual void SetGradeBg(int _Rank); // _Rank: 1 to 7; below 0 the frame stays, but moves no more
    void SetAwakenImage(int iAwakenStep);
    void InitIcon(); // removes the picture, and forgets whom it showed
    void ClickItemIcon();
    static std::string ProcessText(const std::string& text); // breaks a name into lines of seven characters

    const Spirits& All;
    Ref<Image> Image_GradeBg;    // the frame of the grade, which icons with Image_Rank don't show
    List<Ref<Image>> Image_Rank; // marks for the grade; none of our layouts has any
    Ref<Text> text_Name;         // null in most layouts
    List<Ref<SceneObject>> _AwakenImage_Arr;
    Ref<SceneObject> InUse; // the "E" on the summoned guardian or the player's transform; only lists have it

protected:
    explicit SpiritIcon(const Spirits& all) : Component(Steps::None), All(all) {}
    void Created() override;
    bool Show(int id); // false if the tables don't have this index
    virtual const Ref<Image>& Portrait() const = 0;
    virtual int& ShownIndex() = 0;
    virtual bool IsItem() const { return false; }
};

class SuhoIcon : public SpiritIcon {
public:
    SuhoIcon();
    void SetIcon(int id) override;
    void SetIcon_Null();        // hides the picture
    void SetAsItemIcon(int id); // shows an item with the frame of its rank; an unknown one hides the picture
    void SetGradeBg(int _Rank) override;
    int Guardian() const; // whom the picture shows now; 0: nobody
    SuhoIcon_e_State EState() const { return _eState; }

    Ref<Image> Image_SinSu;
    Ref<Animator> ClassAniController; // lets the frame of the grade move; only for layouts that want that
    int SinSuID = 0;                  // the last guardian or item; kept while the picture is hidden, so ask Guardian

protected:
    const Ref<Image>& Portrait() const override { return Image_SinSu; }
    int& ShownIndex() override { return SinSuID; }
    bool IsItem() const override { return _eState == SuhoIcon_e_State::Item; }

private:
    SuhoIcon_e_State _eState{};
};

class TransformIcon : public SpiritIcon {
public:
    TransformIcon();
    void SetIcon(int id) override;

    Ref<Image> Image_Transform;
    int Image_TransformID = 0; // the last transform

protected:
    const Ref<Image>& Portrait() const override { return Image_Transform; }
    int& ShownIndex() override { return Image_TransformID; }
};
