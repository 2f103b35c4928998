// The tag on the chosen item that names what a second press does: wear, take off, use. There is one tag, which belongs
// to the window manager; whoever chooses an item makes a holder for it and leaves that with the icons.
//
//     ItemIcon_New::_interface_ShowFuntion = std::make_shared<ShowFuntion_Inven>(cell, unique);
#pragma once

#include "engine/Ref.h"

class Image;
class SceneObject;
class Text;

class interface_ShowFuntion {
public:
    virtual ~interface_ShowFuntion() = default;
    virtual void ShowFuntion() = 0;
    virtual void ToNull() = 0; // nothing is chosen any more
};

class ShowFuntion_Base : public interface_ShowFuntion {
public:
    explicit ShowFuntion_Base(const Ref<SceneObject>& objTab);
    void ShowFuntion() override;
    void ToNull() override;
    virtual bool Check(); // whether there is something to name
    virtual void Clear();
    virtual void ChgText() = 0;
    void Shut_On_Off(bool OnOff);

    static Ref<SceneObject> _obj_Parent;
    static Ref<Image> image;
    static Ref<Text> text;
};

// For an item of the inventory.
class ShowFuntion_Inven : public ShowFuntion_Base {
public:
    ShowFuntion_Inven(const Ref<SceneObject>& obj, uint64_t ui32uique)
        : ShowFuntion_Base(obj), _ui32ItemUinique(ui32uique) {}
    bool Check() override;
    void ChgText() override;

    uint64_t _ui32ItemUinique;
};
