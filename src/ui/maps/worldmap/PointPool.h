// Numbered marks on a panel; the world map uses them to show where the player's quests lead. The marks are made when
// they are needed, and then used again and again.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class Image;
class Text;

class PointObject : public Component {
public:
    void Show(Vector2 vector, int iIndex, float fScale);
    void Hide();

    int Index = -1; // -1 while it is hidden
    Ref<Image> Image_This;
    Ref<Text> Text_This;

    PointObject() : Component(Steps::None) {}
};

class PointPool : public Component {
public:
    // Shows the mark with that number. If it is shown already, nothing changes.
    void Pool(Vector2 vector, int iIndex, float fScale);
    void ClearPool(); // hides all marks

    Ref<PointObject> OrignPointObject;
    Dictionary<int, Ref<PointObject>> dic_PointPool; // the marks that are shown, by number
    List<Ref<PointObject>> list_PointPool;           // all marks that were made

    PointPool() : Component(Steps::None) {}

private:
    Ref<PointObject> CreatePointObject();
};
