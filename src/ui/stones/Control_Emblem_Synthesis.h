// Joins four emblems of one rank to a new one.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/ListItem.h"
#include "ui/growth/synthesis/Control_UI_Synthesis.h"

class Control_Emblem_Synthesis;
class EmblemIcon;
class InfinitScroll;
class _TextData_Emblem;

class ListItem_Emblem_Synthesis : public ListItem {
public:
    void Init(const Ref<Control_Emblem_Synthesis>& page, const _TextData_Emblem* emblem, int count); // null: empty
    void ClickListItem() override;

    Ref<EmblemIcon> emblemIcon;

private:
    Ref<Control_Emblem_Synthesis> owner;
};

class Control_Emblem_Synthesis : public Control_UI_Synthesis {
public:
    void Open(const Ref<UIConBase_Tab>& window) override;
    void Init() override;
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ClickListItem(const Ref<ListItem>& row) override;
    void SendSynthesis(const List<int64_t>& keys) override;
    uint16_t RequestId() const override;
    void ClickSynthesisRate() override {} // this page has no view of the chances
    std::shared_ptr<Sprite> GetKeySprite(int64_t key) override;
    void RefreshList() override;
    void AutoAddSynthesis() override;
    void SynthesisNetworkResult(const SP_EMBLEM_COMBINE& answer);

    Ref<InfinitScroll> emblemScroll;
    Ref<Text> Text_Chance; // the chance of a better grade

private:
    int GetSynthesisableCount(int emblem) const; // how many of them aren't on a page yet

    struct Kind {
        int Shape = 0, Rank = 0; // 0: any
    };
    SubTabDatas subtabDatas;
    List<Kind> kinds; // by tab
    List<DropdownInfo> dropdownInfos;
    int curSubtab = 0;
    List<const _TextData_Emblem*> emblemInfos;
};
