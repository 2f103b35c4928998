// The tag on the chosen item that names what a second press does: wear, take off, use. There is one tag, which belongs
// to the window manager. Whoever chooses an item of the inventory puts it there:
//
//     TagChosen(cell, unique);
//
// The classes decide whether it shows and what it says. The icons keep the one for the chosen item
// (ItemIcon_New::_interface_ShowFuntion), and draw it anew when items or the frame have changed.
#pragma once

#include "engine/Ref.h"

class Image;
class SceneObject;
class Text;

void TagChosen(const Ref<SceneObject>& cell, uint64_t unique);
void DropTag(); // nothing is chosen any more

class interface_ShowFuntion {
public:
    virtual ~interface_ShowFuntion() = default;
    virtual void ShowFuntion() = 0; // writes the tag, or hides it where there is nothing to name
    virtual void ToNull() = 0;      // takes it off the cell
};

class ShowFuntion_Base : public interface_ShowFuntion {
public:
    explicit ShowFuntion_Base(const Ref<SceneObject>& objTab);
    void ShowFuntion() override;
    void ToNull() override;
    virtual bool Check(); // whether there is something to name
    virtual void Clear(); // hides the tag
    virtual void ChgText() = 0;
    void Shut_On_Off(bool OnOff); // shows the tag, or hides it

    // The same for all, since there is one tag.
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
