// The tag on the chosen item. It names what a second press does: put on, take off or use. There is only one tag, which
// belongs to UIManager. Whoever chooses an item of the inventory puts the tag on its cell:
//
//     TagChosen(cell, unique);
//
// The classes below decide whether the tag is shown, and what it says. ItemIcon_New::_interface_ShowFuntion is the
// object for the chosen item; icons use it to draw the tag anew when items or the choice have changed.
#pragma once

#include "engine/Ref.h"

class Image;
class SceneObject;
class Text;

void TagChosen(const Ref<SceneObject>& cell, uint64_t unique);
void DropTag(); // hides the tag, since nothing is chosen any more

class interface_ShowFuntion {
public:
    virtual ~interface_ShowFuntion() = default;
    virtual void ShowFuntion() = 0; // writes the tag, or hides it if a second press does nothing
    virtual void ToNull() = 0;      // takes the tag off its cell
};

class ShowFuntion_Base : public interface_ShowFuntion {
public:
    explicit ShowFuntion_Base(const Ref<SceneObject>& objTab);
    void ShowFuntion() override;
    void ToNull() override;
    virtual bool Check(); // true if there is something to write
    virtual void Clear(); // hides the tag
    virtual void ChgText() = 0;
    void Shut_On_Off(bool OnOff); // shows or hides the tag

    // Static, since there is only one tag.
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
