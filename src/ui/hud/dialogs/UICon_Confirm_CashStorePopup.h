// Advertises goods of the cash shop, one on each page. The player can hide the window until the next morning.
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
    List<Ref<Toggle>> toggles; // one dot for each page
    Ref<PageScroller> scrollSnap;
    Ref<SceneObject> hidePopupCheckmark;
    Ref<SceneObject> Obj_Goods; // the goods of the page and their price
    Ref<Text> Text_GoodsName, Text_GoodsPrice;
    Ref<Image> Image_GoodsPrice;
    float autoScrollInterval = 5; // seconds until the next page comes by itself
    List<_TextData_CashStorePopUp*> popupList;
    bool hidePopup = false;   // the window stays closed until the next morning
    bool drag = false;        // a page is moving
    float nextScrollTime = 0; // a moment of Clock::RealTime

protected:
    void Created() override;
    void Step() override;

private:
    void MakePages();
    void ShowPage(int page);
    void WaitWithPage(); // gives the page its time before the next one comes
};
