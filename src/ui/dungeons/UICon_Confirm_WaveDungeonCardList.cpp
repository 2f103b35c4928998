/*
 * Shows a choice of cards and animates the chosen one. Open fills the card slots and locks them
 * for half a second. A click on a card just sends its key to the server;
 * PlaySelectAnimationsAndClose is a separate call, which locks the cards again, animates them and
 * closes the window after the last one.
 */
#include "ui/dungeons/UICon_Confirm_WaveDungeonCardList.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/ui/Tween.h"
#include "game/GameMain.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/WaveTables.h"
#include "ui/framework/UIManager.h"

COMPONENT(ListItem_AbilityCard, ListItem, FIELDS(Img_Icon, Text_Title, Text_Explain, _Obj_Effs), ACTIONS())
COMPONENT(UICon_Confirm_WaveDungeonCardList, UICon, FIELDS(listItem_AbilityCards, Img_Lock), ACTIONS(UnLockBG))

static const auto& Cards() {
    return TextDataHolder::GetTextData_WaveCardInfo().m_dicTextData_WaveCardInfo;
}

// --- The cards

void UICon_Confirm_WaveDungeonCardList::Open(const List<int>& index) {
    UICon::Open();
    ShowPart(Img_Lock, true);
    // If the window is opened again within the half second, the earlier unlock would lift the new
    // lock too soon.
    CancelDelayed("UnLockBG");
    After("UnLockBG", 0.5f);
    for (int i = 0; i < listItem_AbilityCards.Count(); ++i) {
        // Slots without a key are hidden: with two keys, slots 0 and 1 are filled and the others
        // disappear.
        ShowPart(listItem_AbilityCards[i], index.Has(i));
        if (index.Has(i)) listItem_AbilityCards[i]->SetList(index[i]);
    }
}
void UICon_Confirm_WaveDungeonCardList::Enabled() {
    UICon::Enabled();
    if (!GameMain::Instance) return;
    Game().SoundEffect("Sound_Card_Set");
    Start(PlayCardDrawSounds());
}
void UICon_Confirm_WaveDungeonCardList::UnLockBG() {
    ShowPart(Img_Lock, false);
}
Routine UICon_Confirm_WaveDungeonCardList::PlayCardDrawSounds() {
    constexpr float EachCard = 0.3f;
    co_await Seconds(0.2);
    for (int i = 0; i < listItem_AbilityCards.Count(); ++i) {
        Game().SoundEffect_Deley("Sound_Card_Draw", EachCard);
        co_await Seconds(EachCard);
    }
}

void UICon_Confirm_WaveDungeonCardList::PlaySelectAnimationsAndClose(int selectedIndex) {
    ShowPart(Img_Lock, true); // locked, as the player can take only one card
    const auto left = std::make_shared<int>(0);
    // All shown cards are counted before the first animation starts, so the count can't reach 0
    // early. It is shared because the callbacks run after this method has ended. With three cards
    // it goes from 3 to 0, and the third callback closes the window.
    for (const Ref<ListItem_AbilityCard>& card : listItem_AbilityCards) *left += IsShown(card);
    for (const Ref<ListItem_AbilityCard>& card : listItem_AbilityCards)
        if (IsShown(card))
            card->Play(card->_Index == selectedIndex, [this, left] {
                if (--*left == 0) Close();
            });
}

// --- A card

void ListItem_AbilityCard::SetList(int index) {
    Tween::KillOf(&Object()); // the next wave may come while the last choice is still animated
    Object().SetLocalScale(Vector3::One);
    // If the table has no such card, the previous one stays visible and can't be chosen.
    if (const _TextData_WaveCardInfo* card = Cards().Get(index)) cardInfo = card;
    if (!cardInfo) return;
    _Index = index;
    Img_Icon->SetSprite(UIManager::instance->GetSprite(cardInfo->strDetailImage, AtlasType::BundleIconAtlas));
    Text_Title->SetText(cardInfo->strCardName);
    Text_Explain->SetText(ReplaceAll(cardInfo->strCardText, "|", "\n"));
    // Ranks count from 1, so rank 3 shows _Obj_Effs[2] and hides the other effects.
    for (int i = 0; i < _Obj_Effs.Count(); ++i) ShowPart(_Obj_Effs[i], i == cardInfo->iRank - 1);
}
void ListItem_AbilityCard::ClickListItem() {
    Game().SoundEffect("Sound_Card_Select");
    if (Cards().Contains(_Index)) Game().networkMain->SendWaveDungeonCardSelect(_Index);
}
void ListItem_AbilityCard::Play(bool isChosen, std::function<void()> onComplete) {
    // Chosen or not, each card reports its end after 0.8 seconds: 0.5 of scaling and 0.3 of rest.
    constexpr float Moving = 0.5f, Resting = 0.3f;
    const Ref<SceneObject> card = &Object();
    Tween::ScaleTo(card, isChosen ? 1.12f : 0.f, Moving).OnEnd([card, onComplete] {
        Tween::Wait(Resting, card).OnEnd(onComplete);
    });
}
