#include "ui/older/items/ItemIcon.h"

#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/world/Animator.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/ClassTexts.h"
#include "game/texts/CountTexts.h"
#include "protocol/enums/Items.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/items/ItemMarks.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/items/ItemIconSimpleExplain.h"
#include "ui/older/items/OlderItems.h"

COMPONENT(ItemIcon, Component,
          FIELDS(Image_ItemIcon, Image_Job, Image_GradeBg, Image_Equip, Image_Quick, Image_Lock, _ItemMarks, Text_Up,
                 Text_1Day),
          ACTIONS(ClickItemIcon))

void ItemIcon::Created() {
    backing = GetComponent<Image>();
    if (!backing) backing = Object().AddComponent<Image>();
    backing->TakesTouches = false;
    backing->SetSpriteName("UI_Grade_01"); // a sprite whose corners are as round as those of the background on it
    backing->SetColor(Color::Clear);
}
void ItemIcon::Enabled() {
    SetGradeBg();
}

static void ShowSprite(const Ref<Image>& image, const std::string& name, AtlasType atlas) {
    const Ref<PlayUIManager>& windows = Game().PlayUIManager_;
    image->SetSprite(windows ? windows->GetSprite(name, atlas) : Image::NamedSprite(name));
}
void ItemIcon::ShowPicture(const std::string& sprite, bool isBig) {
    ShowSprite(Image_ItemIcon, sprite, isBig ? AtlasType::ItemIcon_BigAtlas : AtlasType::BundleIconAtlas);
    ShowPart(Image_ItemIcon, true);
}

void ItemIcon::Init() {
    LiveData = nullptr;
    bBig = false;
    itemInfo = nullptr;
    UpOrCnt = 0;
    Money.reset();
    backing->SetColor(Color::Clear);
    ShowPart(Image_ItemIcon, false);
    Image_ItemIcon->SetColor(Color::White);
    for (const Ref<SceneObject>& mark : {Image_Equip, Image_Quick, Image_Lock}) ShowPart(mark, false);
    _ItemMarks->Show(nullptr, nullptr);
    ShowPart(Image_Job, false);
    ShowPart(Image_GradeBg, false);
    remainTime.Stop();
    ShowPart(Text_1Day, false);
    ShowPart(Text_Up, false);
}

bool ItemIcon::Take(std::shared_ptr<ItemLiveData_New> owned, int index, int upOrCnt) {
    Init();
    LiveData = std::move(owned);
    UpOrCnt = upOrCnt;
    itemInfo = OlderItems::RowOf(index);
    _ItemMarks->Show(itemInfo, LiveData.get());
    if (itemInfo) ButtonCheck();
    return itemInfo != nullptr;
}
void ItemIcon::SetItemIcon(const std::shared_ptr<ItemLiveData_New>& liveData, OwnMark without, bool big) {
    if (!Take(liveData, liveData ? liveData->index : 0, 0)) return;
    bBig = big;
    ShowPicture(itemInfo->strItem_Sprite, bBig);
    ShowOwnMarks(without);
    ShowJob();
    SetGradeBg();
}
void ItemIcon::SetItemIcon(int index, int upOrCnt, bool bJob) {
    if (!Take(nullptr, index, upOrCnt)) return;
    ShowPicture(itemInfo->strItem_Sprite, bBig);
    ShowTableMarks();
    if (bJob) ShowJob();
    SetGradeBg();
}

void ItemIcon::ShowOwnMarks(OwnMark without) {
    ShowPart(Image_Lock, ShowsLock(*LiveData));
    ShowPart(Image_Equip, OlderItems::IsWorn(LiveData->unique) && without != OwnMark::Worn);
    ShowPart(Image_Quick, Game().CheckQuickSetItem(LiveData->unique) && without != OwnMark::OnQuickSlot);

    ShowPart(Text_Up, true);
    WriteText(Text_Up, NumberInCorner(*itemInfo, *LiveData, CornerOf::OlderIcon));

    if (itemInfo->Expires())
        remainTime.Start(*this, [this, item = itemInfo, own = LiveData] {
            LifeLabel::Write(Text_1Day, MinutesOfLife(*item, own->delTimeStemp));
        });
}
void ItemIcon::ShowTableMarks() {
    // Of what nobody owns, only these have the sign that the player can't use them yet.
    const bool canHaveSign = itemInfo->IsEquipment() || itemInfo->CheckCanPotionRegist();
    if (!canHaveSign) _ItemMarks->HideWearMarks();
    _ItemMarks->ShowIfForOthers();
    ShowPart(Text_Up, UpOrCnt >= 1);
    WriteText(Text_Up, NumberInCorner(itemInfo, UpOrCnt, CornerOf::OlderIcon));
}

void ItemIcon::ShowJob() {
    // Small icons have the sign up to the second ring, since what is worn in the later places is for all classes.
    const std::optional<ItemEquipPos> place = OlderItems::PlaceOf(*itemInfo);
    const bool hasSign = bBig || (place && *place <= ItemEquipPos::ring2);
    if (!hasSign) return;
    std::string badge; // of the only class that can wear it
    for (int job = 1; job <= ClassTexts::Count; ++job)
        if (itemInfo->iItem_Job == 1 << (job - 1)) badge = ClassTexts::Of(job)->Badge;
    ShowPart(Image_Job, !badge.empty());
    if (!badge.empty() && Image_Job) ShowSprite(Image_Job, badge, AtlasType::SprietAtlas);
}

void ItemIcon::SetGradeBg() {
    const int grade = itemInfo && !bBig ? OlderItems::GradeOf(*itemInfo) : OlderItems::Plain;
    const bool hasBackground = grade != OlderItems::Plain;
    backing->SetColor({0, 0, 0, hasBackground ? 1.f : 0.f});
    ShowPart(Image_GradeBg, hasBackground);
    if (hasBackground && Image_GradeBg)
        ShowSprite(Image_GradeBg, TextData_ItemInfo::GetBackGround_SpriteString_Rank(itemInfo->iItem_ItemRank),
                   AtlasType::BundleUIAtlas);
}
void ItemIcon::SetColor(const Color& color) {
    Image_ItemIcon->SetColor(color);
}

void ItemIcon::SetMoney(CostType kind, int64_t sum, MoneyDigits digits) {
    SetDirectly(PlayUIManager::GetCostIconStr(kind), MoneyInCorner(sum, digits));
    Money = kind;
}
void ItemIcon::SetDirectly(const std::string& sprite, const std::string& text) {
    Init();
    ButtonCheck();
    ShowSprite(Image_ItemIcon, sprite, AtlasType::SprietAtlas);
    ShowPart(Image_ItemIcon, true);
    ShowPart(Text_Up, true);
    WriteText(Text_Up, text);
}

// --- Presses

bool ItemIcon::IsInButton() const {
    const Ref<SceneObject> holder = Object().Parent();
    return holder && holder->GetComponent<Button>();
}
void ItemIcon::ButtonCheck() {
    const bool isAlone = !IsInButton();
    if (const auto button = Image_ItemIcon->GetComponent<Button>()) button->SetEnabled(isAlone);
    Image_ItemIcon->TakesTouches = isAlone;
}
void ItemIcon::ClickItemIcon() {
    const Ref<PlayUIManager>& windows = Game().PlayUIManager_;
    if (IsShown(Image_ItemIcon) && !IsInButton() && windows && windows->ItemIconSimpleExplain_)
        windows->ItemIconSimpleExplain_->ClickItemIcon(Ref<ItemIcon>(this));
}
