// What taking an item apart may yield: a line each for the things that it surely gives and those that it may give.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class _TextData_ItemDisassembleInfo;
class _TextData_ItemInfo_New;

class UICon_Confirm_ScrapAttainItem : public UICon {
public:
    using UICon::Open;
    void Open(const _TextData_ItemInfo_New& item); // stays closed for one that yields nothing
    void Close() override;

    List<Ref<SceneObject>> obstainList; // the lines: name, count and chance

private:
    void ShowYield(const _TextData_ItemDisassembleInfo& scrap, bool isBook);
};
