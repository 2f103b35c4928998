// What the things of a character become in another class, kind by kind, as the table has it.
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
    void InitDogamLines(); // of the item book
    void InitSujibLines(); // of the collections
    // Of transforms, guardians or tablets, by their _TextData_ChangeJob::Type.
    void InitTSMLines(int changeJobType);
    void CloseTool();

    Ref<RectTransform> scrollContent;
    Ref<SceneObject> ItemLinePrefab, DogamLinePrefab, SujibLinePrefab, TSMPrefab; // copied for each line

    JobChangeDebugList() : Component(Steps::None) {}

private:
    void RemoveAll();
    // A copy of the line for each row of that kind, with its number.
    using Setter = std::function<void(const Ref<SceneObject>& line, const _TextData_ChangeJob& row)>;
    void MakeLines(int type, const Ref<SceneObject>& prefab, const Setter& set);
    void TradeLineSetting(const Ref<SceneObject>& line, const _TextData_ChangeJob& row);
    void TSMLineSetting(int changeJobType, const Ref<SceneObject>& line, const _TextData_ChangeJob& row);
};
