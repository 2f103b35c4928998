// Numbered marks on a panel: the world map shows with them where the player's quests lead. They are made when they are
// first needed, and used again from then on.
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
    // Shows the mark of that number; one that is shown already stays as it is.
    void Pool(Vector2 vector, int iIndex, float fScale);
    void ClearPool(); // hides them all

    Ref<PointObject> OrignPointObject;
    Dictionary<int, Ref<PointObject>> dic_PointPool; // those that are shown, by their numbers
    List<Ref<PointObject>> list_PointPool;           // all that were made

    PointPool() : Component(Steps::None) {}

private:
    Ref<PointObject> CreatePointObject();
};
