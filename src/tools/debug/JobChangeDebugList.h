// Shows what a character's equipment, its entries in the books, and its transforms, guardians and tablets turn into
// when it changes its class, as the table says.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class ItemIcon_New;
class ListItem_JobChange_Trade;
class RectTransform;
class Text;
class _TextData_ChangeJob;

class JobChangeDebugList : public Component {
public:
    void InitItemLines();
    void InitDogamLines(); // entries of the item book
    void InitSujibLines(); // entries of the collections
    // Transforms, guardians or tablets; changeJobType is a _TextData_ChangeJob::Type.
    void InitTSMLines(int changeJobType);
    void CloseTool();

    Ref<RectTransform> scrollContent;
    // The templates; each line of the list is a copy of one.
    Ref<SceneObject> ItemLinePrefab, DogamLinePrefab, SujibLinePrefab, TSMPrefab;

    JobChangeDebugList() : Component(Steps::None) {}

private:
    void RemoveAll();
    // MakeLines copies the template for each row of that type, writes the row's number on it, and lets the Setter fill
    // the rest.
    using Setter = std::function<void(const Ref<SceneObject>& line, const _TextData_ChangeJob& row)>;
    void MakeLines(int type, const Ref<SceneObject>& prefab, const Setter& set);
};
