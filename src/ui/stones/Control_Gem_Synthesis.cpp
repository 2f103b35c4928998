/*
 * Runs the tab where gems are picked and joined. The filter fills gemDatas, SetListItem draws its
 * rows, and a press either shows the gem's details or hands its id and rank to the base class,
 * which keeps the pages of materials. The gem in the details is held in curSelectGem as an id, not
 * as a pointer, and is looked up again at each refresh. When the server answers a join,
 * SynthesisNetworkResult removes the finished pages, marks the new gems and opens the window of
 * results.
 */
#include "ui/stones/Control_Gem_Synthesis.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/records/GrowthRecords.h"
#include "game/texts/Words.h"
#include "protocol/Growth.h"
#include "protocol/enums/Growth.h"
#include "requests/NetworkMain.h"
#include "tables/items/TextData_Gem.h"
#include "ui/draws/ShownDraw.h"
#include "ui/framework/UIManager.h"
#include "ui/growth/synthesis/SynthesisCounts.h"
#include "ui/stones/GemTexts.h"
#include "ui/stones/UICon_Gem.h"

COMPONENT(Control_Gem_Synthesis, Control_UI_Synthesis, FIELDS(Obj_FailCount, Image_SelectMode, Text_SelectMode),
          ACTIONS(OnClickSelectMode))

UICon_Gem& Control_Gem_Synthesis::Window() const {
    // A cast to a reference throws std::bad_cast if the owner is another kind of window, so this
    // tab works only inside UICon_Gem.
    return dynamic_cast<UICon_Gem&>(*owner);
}
void Control_Gem_Synthesis::Init() {
    Control_UI_Synthesis::Init();
    filter.emplace();
}
void Control_Gem_Synthesis::Open(const Ref<UIConBase_Tab>& window) {
    // Cleared before the base class opens, so that nothing it draws can still mark the gem of an
    // earlier visit.
    curSelectGem = NoGem;
    Control_UI_Synthesis::Open(window);
    UIManager::instance->Select_ListItem(nullptr);
    window->SetSubTab(
        [this](int tab) {
            filter->Choose(tab, &Window(), "Control_Gem_Synthesis.OnClickSubTab.63.15", [this] { RefreshList(); });
        },
        filter->subtabDatas, filter->dropdowns);
    SynthesisFullstackUpdate(RewardType::Gem);
    // Comes last because it ends in Select(NoGem) and so in RefreshUI. It also means that bulk
    // mode doesn't outlast a visit.
    SetSelectMode(SelectMode::Normal);
}
void Control_Gem_Synthesis::Close() {
    // The pages are reset only if the tab has an owner and is active; a tab that was never shown
    // skips this.
    if (owner && Object().ActiveSelf()) PageReset();
    Control_UI_Synthesis::Close();
}

// --- The list

void Control_Gem_Synthesis::RefreshList() {
    gemDatas = filter->Gems(Window(), false);
    // The scroll gets the fixed maximum and not the length of gemDatas, so SetListItem is also
    // asked for places past the end of the list.
    Window().SetScroll(UICon_Gem::MaxGems);
}
void Control_Gem_Synthesis::SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) {
    Control_UI::SetListItem(listArr, listItem, bData, type);
    const auto row = listItem.As<ListItem_Gem>();
    // With three gems, place 2 gets the last one and place 3 gets null, which draws an empty cell
    // without frame or tick.
    const GemRef gem = gemDatas.Has(listArr) ? gemDatas[listArr] : nullptr;
    UIManager::instance->FrameListItem(&row->Object(), gem && gem->lUnique == curSelectGem);
    // A tick means that the gem already lies on a page of materials.
    row->Init(gem, &Window(), {.IsTicked = gem && GetKeyCount(gem->lUnique) > 0});
}
void Control_Gem_Synthesis::ClickListItem(const Ref<ListItem>& listItem) {
    const GemRef gem = gemDatas.Has(listItem->ListArr) ? gemDatas[listItem->ListArr] : nullptr;
    if (!gem) return Select(NoGem);
    // A gem that is already on a page ignores the press in both modes, so it can't be added a
    // second time from the list.
    if (GetKeyCount(gem->lUnique) > 0) return;
    // Normal mode shows locked gems too, while bulk mode refuses them with a message.
    if (curSelectMode == SelectMode::Normal)
        Select(gem->lUnique);
    else if (gem->IsLocked())
        ToastWords("UI.UpgradeCon.EnchantMaterial.Lock");
    else
        AddSynthesisMaterial(gem->lUnique, gem->textData->iRank, true);
}
void Control_Gem_Synthesis::OnClickSelectMode() {
    SetSelectMode(curSelectMode == SelectMode::Bulk ? SelectMode::Normal : SelectMode::Bulk);
}
void Control_Gem_Synthesis::SetSelectMode(SelectMode mode) {
    const bool isOne = mode == SelectMode::Normal;
    curSelectMode = mode;
    if (Image_SelectMode)
        Image_SelectMode->SetSprite(
            UIManager::instance->GetSprite(isOne ? "UI_Btn2" : "UI_Btn3", AtlasType::BundleUIAtlas));
    WriteText(Text_SelectMode, isOne ? GameMain::GetAutoTranslate("Control_Gem_Synthesis.OnClickSelectMode.309.63")
                                     : GameMain::GetAutoTranslate("Control_Gem_Synthesis.OnClickSelectMode.309.73"));
    // A change of mode drops the chosen gem, and through RefreshUI closes its details.
    Select(NoGem);
}

// --- The chosen gem

void Control_Gem_Synthesis::Select(int64_t unique) {
    curSelectGem = unique;
    RefreshUI();
}
void Control_Gem_Synthesis::RefreshUI() {
    Control_UI_Synthesis::RefreshUI();
    // The chosen gem may have left the inventory since the last refresh, for instance by being
    // joined; its id is then dropped before the details are drawn.
    if (!Game().dic_gemData.Contains(curSelectGem)) curSelectGem = NoGem;
    RefreshSelectUI();
}
void Control_Gem_Synthesis::RefreshSelectUI() {
    const GemRef gem = Game().dic_gemData.Get(curSelectGem);
    if (gem && gem->IsEquipped()) Log::Error("장착중인 경옥이 합성 선택에 들어왔습니다");
    // A mounted gem is logged as an error and then treated as if none were chosen. The details and
    // Obj_FailCount take turns: exactly one of them is asked to show.
    const bool hasDetails = gem && !gem->IsEquipped();
    ShowPart(Obj_FailCount, !hasDetails);
    if (!hasDetails) return Window().gemInfoCon->Close();
    // Lock reads curSelectGem at the moment of the press and sends nothing if that gem is gone.
    // AddSynthesis instead uses the gem the details were opened with, and clears the choice only
    // if the gem was really added.
    Window().gemInfoCon->Init(gem, {.Lock =
                                        [this](bool isLock) {
                                            if (Game().dic_gemData.Contains(curSelectGem))
                                                Game().networkMain->RequestGemLock(isLock, curSelectGem);
                                        },
                                    .AddSynthesis =
                                        [this, gem] {
                                            if (AddSynthesisMaterial(gem->lUnique, gem->textData->iRank, true))
                                                Select(NoGem);
                                        },
                                    .Close = [this] { Select(NoGem); }});
}

// --- Joining

std::shared_ptr<Sprite> Control_Gem_Synthesis::GetKeySprite(int64_t key) {
    // The base class's keys are gem ids here. A gem that no longer exists gives no picture.
    const GemRef gem = Game().dic_gemData.Get(key);
    return gem ? GemTexts::IconOf(*gem) : nullptr;
}
void Control_Gem_Synthesis::SendSynthesis(const List<int64_t>& keys) {
    Game().networkMain->RequestGemCombine(keys);
}
uint16_t Control_Gem_Synthesis::RequestId() const {
    return PROTOCOL::CM_GEM_COMBINE;
}
void Control_Gem_Synthesis::ClickSynthesisRate() {
    UIManager::instance->ConfirmWin_SynthesisProb(enum_UICon::UICon_Gem);
}
// The lowest grade first. Gems of the best grade take part, unlike emblems, since they can become one with other
// options.
void Control_Gem_Synthesis::AutoAddSynthesis() {
    curSelectGem = NoGem;
    List<GradedKey> materials;
    // Walks from the end, so it relies on the filter putting the lowest grades last. Only gems the
    // current filter lets through are considered, and mounted or locked ones are left out.
    for (int i = gemDatas.Count() - 1; i >= 0; --i) {
        const GemData& gem = *gemDatas[i];
        if (!gem.IsEquipped() && !gem.IsLocked()) materials.Add({gem.lUnique, gem.textData->iRank});
    }
    AddWholeGroups(materials);
}
void Control_Gem_Synthesis::SynthesisNetworkResult(const SP_GEM_COMBINE& receive) {
    List<int> made(receive.i32CombineList.begin(), receive.i32CombineList.end());
    // A 0 in the list stands for no gem. For 5, 0, 7 the count is 2, so two pages are removed.
    RemoveSynthesisPages(static_cast<int>(std::count_if(made.begin(), made.end(), [](int gem) { return gem != 0; })));
    for (int64_t unique : receive.i64UniqueList)
        if (unique != 0) Game().GemBadgeSet.insert(unique);
    // Told after the ids are in GemBadgeSet, so that whoever redraws on this news finds the new
    // gems there.
    News::Tell(Refresh::NewGems);
    UIManager::instance->Confirm_Gacha({.enGacha_Type = GachaType::GEM,
                                        ._SummonType = SummonType::Synthesis,
                                        .iReusltList = made,
                                        ._GachaReceive = {this, &Control_Gem_Synthesis::Synthesis},
                                        .JoinedOn = this});
    Game().networkMain->Request_Synthesis_FullStack_Count(ToInt(RewardType::Gem));
}
