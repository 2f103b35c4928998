// Shows what the player may get for taking an item apart: a line for each thing that is certain or possible.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class _TextData_ItemInfo_New;
struct ScrapYield;

class UICon_Confirm_ScrapAttainItem : public UICon {
public:
    using UICon::Open;
    void Open(const _TextData_ItemInfo_New& item); // stays closed if the item can't be taken apart
    void Close() override;

    List<Ref<SceneObject>> obstainList; // the lines: name, count and chance

private:
    void ShowYield(const List<ScrapYield>& yields, bool isBook);
};
