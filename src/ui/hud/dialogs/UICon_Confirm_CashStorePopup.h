// Advertises goods of the cash shop, page by page. The player can hide it until the next morning.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class Image;
class PageScroller;
class Text;
class Toggle;
class _TextData_CashStorePopUp;

class UICon_Confirm_CashStorePopup : public UICon {
public:
    void Open() override;
    void Close() override;
    void OnClickGoStore();
    void OnClickHidePopup();
    void OnDragStart() { drag = true; }
    void OnDragEnd();

    List<Ref<Image>> contents; // the pages
    List<Ref<Toggle>> toggles; // a dot for each
    Ref<PageScroller> scrollSnap;
    Ref<SceneObject> hidePopupCheckmark;
    Ref<SceneObject> Obj_Goods; // what the page offers, and its price
    Ref<Text> Text_GoodsName, Text_GoodsPrice;
    Ref<Image> Image_GoodsPrice;
    float autoScrollInterval = 5; // seconds
    List<_TextData_CashStorePopUp*> popupList;
    bool hidePopup = false, drag = false; // not again before tomorrow; a page is being dragged
    float nextScrollTime = 0;             // in real time

protected:
    void Created() override;
    void Step() override;

private:
    void MakePages();
    void ShowPage(int page);
};
