// The player's kills and deaths, page by page, with his opponents. Each record can be answered once: a death with
// revenge, which leads to the killer, and a kill with mockery.
#pragma once

#include "game/state/FightRecords.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class Button;
class Image;
class InfinitScroll;
class Text;

class ListItem_KillRecord : public ListItem {
public:
    void Set(const std::shared_ptr<KillRecord>& record, bool isChosen);
    void ClickListItem() override;
    void ClickToTeleport(); // revenge
    void ClickToLaugh();

    std::shared_ptr<KillRecord> Record;
    Ref<SceneObject> _Image_Selected;
    Ref<Text> _Text_Time, _Text_Name, _Text_Result, _Text_ResultChange, _Text_MunpaName;
    Ref<Image> _Image_MunpaMark, _Image_MunpaMarkBg, _Image_Assasin, _Btn_Revenge, _Btn_Laugh;
};

class PVPBookCon_TargetInfo : public Component {
public:
    void SetTargetInfo(const std::shared_ptr<KillRecord>& data);
    void ClickRevenge();

    Ref<Text> _Text_Name, _Text_Job, _Text_MunpaName;
    Ref<Image> _Image_Job, _Image_MunpaIcon, _Image_MunpaIconBg, _Btn_Revenge;

    PVPBookCon_TargetInfo() : Component(Steps::None) {}

private:
    std::shared_ptr<KillRecord> _KillData;
};

class PVPBookCon_Record : public UICon {
public:
    void ShowAgain(); // shows the current page of FightRecords anew
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void Choose(const std::shared_ptr<KillRecord>& record);
    void Repaint(); // a record was answered, see FightBooks
    void ClickNextPage();
    void ClickPrevPage();

    Ref<InfinitScroll> _infinitScroll;
    Ref<PVPBookCon_TargetInfo> _TargetInfoCon;
    Ref<Text> _Text_CurPage;
    Ref<Button> _NextPageBtn, _PrevPageBtn;
    Ref<SceneObject> _Obj_ListNone;

private:
    const FightRecords::Page* CurPage() const; // null until it has come
    void GoTo(uint32_t page);

    std::shared_ptr<KillRecord> chosen;
};
