// Joins four gems of one grade to a new one.
#pragma once

#include "protocol/Forward.h"
#include "ui/growth/synthesis/Control_UI_Synthesis.h"
#include "ui/stones/GemFilter.h"

// Whether a press chooses a gem, or adds it to a page of many: Control_Gem_Synthesis.
enum class SelectMode : int32_t { Normal = 0, Bulk = 1, Max = 2 };

class Control_Gem_Synthesis : public Control_UI_Synthesis {
public:
    void Open(const Ref<UIConBase_Tab>& window) override;
    void Close() override;
    void Init() override;
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ClickListItem(const Ref<ListItem>& listItem) override;
    void RefreshUI() override;
    void SendSynthesis(const List<int64_t>& keys) override;
    uint16_t RequestId() const override;
    void ClickSynthesisRate() override;
    std::shared_ptr<Sprite> GetKeySprite(int64_t key) override;
    void RefreshList() override;
    void AutoAddSynthesis() override;

    void OnClickSelectMode(); // switches what a press on a gem does: show it, or add it to a page
    void SynthesisNetworkResult(const SP_GEM_COMBINE& receive); // only called if the server hasn't refused

    Ref<SceneObject> Obj_FailCount; // shown while no gem is chosen
    Ref<Image> Image_SelectMode;
    Ref<Text> Text_SelectMode;

private:
    UICon_Gem& Window() const;
    void SetSelectMode(SelectMode mode); // Bulk: a press adds the gem to a page
    void Select(int64_t unique);         // unique: the gem's id, or NoGem
    void RefreshSelectUI();

    std::optional<GemFilter> filter;
    List<GemRef> gemDatas;
    int64_t curSelectGem = NoGem;
    SelectMode curSelectMode{};
};
