/*
 * Fills the page where emblems are laid out as material for a synthesis. Init builds the tabs and,
 * in step with them, what each one lists; RefreshList turns the current tab into emblemInfos, and
 * rows refer to that list by place. A press or AutoAddSynthesis hands emblems to the base class,
 * which keeps them on its pages, while the overrides here supply pictures, the request and its id.
 * SynthesisNetworkResult removes the finished pages, shows what was made and asks for the emblems
 * anew.
 */
#include "ui/stones/Control_Emblem_Synthesis.h"

#include "engine/ClassInfo.h"
#include "engine/ui/DoublePress.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "protocol/Growth.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_Emblem.h"
#include "ui/draws/ShownDraw.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"
#include "ui/growth/synthesis/SynthesisCounts.h"
#include "ui/items/GradeGlow.h"
#include "ui/stones/EmblemIcon.h"

COMPONENT(ListItem_Emblem_Synthesis, ListItem, FIELDS(emblemIcon), ACTIONS(ClickListItem))
COMPONENT(Control_Emblem_Synthesis, Control_UI_Synthesis, FIELDS(emblemScroll, Text_Chance), ACTIONS())

void ListItem_Emblem_Synthesis::Init(const Ref<Control_Emblem_Synthesis>& page, const _TextData_Emblem* emblem,
                                     int count) {
    // Set for an empty row too. Its press still reaches the page, which finds no emblem at that
    // place and does nothing.
    owner = page;
    if (emblem)
        emblemIcon->SetIcon(*emblem, count);
    else
        emblemIcon->SetIcon();
}
void ListItem_Emblem_Synthesis::ClickListItem() {
    if (owner) owner->ClickListItem(this);
}

void Control_Emblem_Synthesis::Init() {
    Control_UI_Synthesis::Init();
    // Both lists grow together, because the number of a tab is used as the place in kinds.
    const auto add = [this](const std::string& name, Kind kind) {
        subtabDatas.Add(std::make_shared<SubTabData>(name));
        kinds.Add(kind);
    };
    add(Words("Control_Emblem_Synthesis.Init.134.40"), {});
    for (int shape = 1; shape <= EmblemShapes; ++shape)
        add(Words("UI.EMBLEM.SHAPE." + std::to_string(shape)), {.Shape = shape});
    // Tab 0 lists everything and lies outside both dropdowns. With 6 shapes and 5 ranks, for
    // example, the shapes take tabs 1 to 6, firstRank is 7, and the ranks take 7 to 11, the best
    // one first.
    const int firstRank = kinds.Count();
    for (int rank = Limits::BestEmblem; rank >= 1; --rank)
        add(Words("UI.EMBLEM.RANK." + std::to_string(rank)), {.Rank = rank});
    dropdownInfos = {DropdownInfo::Large(Words("Control_Emblem_Synthesis.Init.139.58"), 1, firstRank - 1),
                     DropdownInfo::Large(Words("Control_Emblem_Synthesis.Init.169.58"), firstRank, kinds.Count() - 1)};
}
void Control_Emblem_Synthesis::Open(const Ref<UIConBase_Tab>& window) {
    Control_UI_Synthesis::Open(window);
    window->SetSubTab(
        [this](int tab) {
            // Has to be set before the refresh, since RefreshList reads the tab from here.
            curSubtab = tab;
            RefreshUI();
        },
        subtabDatas, dropdownInfos);
    Text_Chance->SetText(RiseChanceText());
}
// With 10 held and 4 laid on pages, 6 are left. Laying an emblem on a page doesn't change the
// count held, so the two must be subtracted wherever a free number is needed.
int Control_Emblem_Synthesis::GetSynthesisableCount(int emblem) const {
    return Game().GetEmblemCount(emblem) - GetKeyCount(emblem);
}
void Control_Emblem_Synthesis::RefreshList() {
    // A tab without an entry falls back to an empty Kind, whose zeros let every emblem pass.
    const Kind wanted = kinds.Has(curSubtab) ? kinds[curSubtab] : Kind();
    const auto isListed = [&](const _TextData_Emblem& emblem) {
        return (wanted.Shape == 0 || emblem.iType == wanted.Shape) && (wanted.Rank == 0 || emblem.iRank == wanted.Rank);
    };
    std::vector<const _TextData_Emblem*> found;
    for (const auto& [index, count] : Game().Dic_EmblemData) {
        const _TextData_Emblem* row = TextDataHolder::GetTextData_EmblemInfo().m_dict_emblem.Get(index);
        // An emblem leaves the list as soon as its last free copy lies on a page.
        if (row && GetSynthesisableCount(index) >= 1 && isListed(*row)) found.push_back(row);
    }
    // The negated rank puts the best rank first and the index settles ties: rank 5 with index 12
    // comes before rank 5 with index 30, and both before rank 4. AutoAddSynthesis relies on this
    // order.
    std::sort(found.begin(), found.end(), [](const auto* a, const auto* b) {
        return std::pair(-a->iRank, a->iIndex) < std::pair(-b->iRank, b->iIndex);
    });
    emblemInfos = {found.begin(), found.end()};
    constexpr int Places = 200; // there are fewer kinds of emblems; the cells behind them are empty
    emblemScroll->RefillInPlace(Places);
}
void Control_Emblem_Synthesis::SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) {
    Control_UI::SetListItem(listArr, listItem, bData, type);
    const _TextData_Emblem* emblem = emblemInfos.Has(listArr) ? emblemInfos[listArr] : nullptr;
    if (const auto row = listItem.As<ListItem_Emblem_Synthesis>())
        row->Init(this, emblem, emblem ? GetSynthesisableCount(emblem->iIndex) : 0);
}
void Control_Emblem_Synthesis::ClickListItem(const Ref<ListItem>& row) {
    const _TextData_Emblem* emblem = emblemInfos.Has(row->ListArr) ? emblemInfos[row->ListArr] : nullptr;
    // Tested again at the press, because the row can be empty or its last copy may have been laid
    // on a page already.
    if (!emblem || GetSynthesisableCount(emblem->iIndex) < 1) return;
    AddSynthesisMaterial(emblem->iIndex, emblem->iRank, true);
    if (GetSynthesisableCount(emblem->iIndex) < 1) DoublePress::HappensOnce(); // the list shows another one there now
}
std::shared_ptr<Sprite> Control_Emblem_Synthesis::GetKeySprite(int64_t key) {
    // The keys of this page are emblem indexes, which are of type int, so the cast back from 64
    // bits loses nothing.
    const auto* emblem = TextDataHolder::GetTextData_EmblemInfo().m_dict_emblem.Get(static_cast<int>(key));
    return emblem ? PictureOfPiece(emblem->strIcon, emblem->iRank) : nullptr;
}
void Control_Emblem_Synthesis::SendSynthesis(const List<int64_t>& keys) {
    Game().networkMain->RequestEmblemCombine(keys);
}
uint16_t Control_Emblem_Synthesis::RequestId() const {
    return PROTOCOL::CM_EMBLEM_COMBINE;
}
// The lowest rank first. Emblems of the best rank stay out.
void Control_Emblem_Synthesis::AutoAddSynthesis() {
    // RefreshList has sorted the best rank to the front, so the walk goes from the end. It covers
    // the emblems of the current tab, not all that are held.
    List<GradedKey> materials;
    for (int i = emblemInfos.Count() - 1; i >= 0; --i) {
        const _TextData_Emblem& emblem = *emblemInfos[i];
        if (emblem.iRank >= Limits::BestEmblem) continue;
        // One entry for each free copy: an emblem with 3 left is added three times.
        for (int left = GetSynthesisableCount(emblem.iIndex); left > 0; --left)
            materials.Add({emblem.iIndex, emblem.iRank});
    }
    AddWholeGroups(materials);
}
void Control_Emblem_Synthesis::SynthesisNetworkResult(const SP_EMBLEM_COMBINE& answer) {
    const List<int> made(answer.i32EmblemCombineList.begin(), answer.i32EmblemCombineList.end());
    // A 0 in the answer stands for a place where nothing was made, so it doesn't count as a
    // finished page: 101, 0, 205 removes two pages. The list with its zeros still goes to the view
    // of the results.
    RemoveSynthesisPages(static_cast<int>(std::count_if(made.begin(), made.end(), [](int one) { return one != 0; })));
    UIManager::instance->Confirm_Gacha({.enGacha_Type = GachaType::Emblem,
                                        ._SummonType = SummonType::Synthesis,
                                        .iReusltList = made,
                                        ._GachaReceive = {this, &Control_Emblem_Synthesis::Synthesis},
                                        .JoinedOn = this});
    // Renews the held counts, from which GetSynthesisableCount and the list are worked out.
    Game().networkMain->RequestEmblemList();
}
