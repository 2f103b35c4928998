/*
 * Gives the objects near the player a button each, up to a fixed number. Objects are listed by
 * their unique number when they are added, and Set_DistanceValue then decides which of them are in
 * reach; it runs again when one is added, when one with a button leaves, and when the player
 * changes his tile. Buttons are taken from a pool and go back to it, so whatever is set on one for
 * an object has to be replaced or cleared before the next use.
 */
#include "ui/hud/Interact_Button_ManageMent.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/ui/Button.h"
#include "engine/ui/DoublePress.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameOption.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "world/FieldItem.h"
#include "world/FieldNews.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(Interact_Button, Component, FIELDS(_button, _Bottom_Text, _Image), ACTIONS())
COMPONENT(Interact_Button_ManageMent, Component, FIELDS(Template, _gridLayout, _Pooled_Obj_Parent), ACTIONS())

void Interact_Button::SetImage(const std::shared_ptr<Sprite>& picture) {
    // Without a picture the old sprite stays in the image, so the image has to be hidden, or a
    // reused button would show the picture of its former object.
    if (picture) _Image->SetSprite(picture);
    ShowPart(_Image, picture != nullptr);
}
void Interact_Button::Set_Button_Text(const std::string& str) {
    if (!str.empty()) _Bottom_Text->SetText(str);
    ShowPart(_Bottom_Text, !str.empty());
}

// --- What is near

static const int buttonGoes = FieldNews::Left.Add([](Clickable& who) {
    if (const auto buttons = OnScreen(&BaseScreenUI::Interact_Button_ManageMent_))
        buttons->PCEvent.RemoveLisner(who.unique);
});
static const int buttonsFollowPlayer = FieldNews::OwnTileChanged.Add([](const Int3&) {
    if (const auto buttons = OnScreen(&BaseScreenUI::Interact_Button_ManageMent_)) buttons->PCEvent.Set_DistanceValue();
});

// The picture for the button of an NPC or of loot; null if the table has none, which is an empty name or "0".
static std::shared_ptr<Sprite> PictureOf(const Ref<Clickable>& object) {
    std::string name;
    if (const auto npc = object.As<NPC>(); npc && npc->Row()) {
        const _TextData_NPCInfo_New& row = *npc->Row();
        // An icon of "0" counts as none: with the idle image "smith" the button shows "smith", and
        // if that is "0" too, it has no picture.
        name = row.strNPC_Icon.empty() || row.strNPC_Icon == "0" ? row.strIdle_Image : row.strNPC_Icon;
    }
    if (const auto item = object.As<FieldItem>())
        if (const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(item->itemIndex)) name = row->strItem_Sprite;
    if (name.empty() || name == "0") return nullptr;
    return UIManager::instance->GetSprite(name, AtlasType::BundleIconAtlas);
}

void PCExample::AddLisner(uint64_t Key, const Ref<Clickable>& object) {
    // A second object with the same key is refused and the first one stays listed.
    if (_Dic_Interact_List.Contains(Key)) return Log::Error("Same Key Try_AddLisner");
    _Dic_Interact_List.Add(Key, object);
    Set_DistanceValue();
}
void PCExample::RemoveLisner(uint64_t Key) {
    if (!_Dic_Interact_List.Contains(Key)) return;
    // Has to be asked before RemoveReachAbleList, which deletes the entry. If the object had no
    // button, no place becomes free and nobody else's turn changes.
    const bool hadButton = _Dic_Interact_Button.Contains(Key);
    RemoveReachAbleList(Key);
    _Dic_Interact_List.Remove(Key);
    if (hadButton) Set_DistanceValue(); // another one gets the free button
}
// Takes away only the button. The object stays in _Dic_Interact_List, so it can get a button again
// when the player comes back.
void PCExample::RemoveReachAbleList(uint64_t Unique) {
    if (!_Dic_Interact_Button.Contains(Unique)) return;
    buttons.AddPool(_Dic_Interact_Button[Unique]);
    _Dic_Interact_Button.Remove(Unique);
}

// All buttons stand in one EachPressCounts, so that a quick press takes the next loot that moves up to the same place.
// If a keeper moves up, it isn't meant for him: his button has a mark of its own.
static void CountQuickPresses(SceneObject& button, bool isLoot) {
    // A pooled button may have served the other kind before, so the component is taken off for
    // loot as well as added for the rest.
    const Ref<EachPressCounts> own = button.GetComponent<EachPressCounts>();
    if (own && isLoot) SceneObject::Destroy(own);
    if (!own && !isLoot) button.AddComponent<EachPressCounts>();
}

void PCExample::AddReachAbleList(uint64_t Unique) {
    constexpr int Most = 3; // buttons at a time; the screen has no room for more
    const Ref<Clickable> object = _Dic_Interact_List.Get(Unique);
    // Doing nothing for an object that has its button already lets Set_DistanceValue call this for
    // all near objects each time. One that finds no room stays listed and is tried again at the
    // next call.
    if (!object || _Dic_Interact_Button.Contains(Unique) || _Dic_Interact_Button.Count() >= Most) return;
    const Ref<Interact_Button> button = buttons.Active_Button();
    button->SetImage(PictureOf(object));
    button->Set_Button_Text(object->GetName());
    // The handler keeps its own reference to the object and tests it when pressed, since the
    // object and the player's control may be gone by then.
    button->_button->OnClick.Add([object] {
        if (object && Game().playerControl) Game().playerControl->ProcessObjClick_FromOut(object);
    });
    CountQuickPresses(button->_button->Object(), object->myType == CharacterType::FIELDITEM);
    _Dic_Interact_Button.Add(Unique, button);
}

void PCExample::Set_DistanceValue() {
    const Ref<PC> me = _Dic_Interact_List.Empty() ? nullptr : OwnCharacter();
    if (!me) return;
    const GameOption& option = *Game().gameOption;
    // The smaller range counts: with 3 and 5, a button appears from a distance of 3.
    const float reach = std::min(option.MyPc_InteractRange, option.NPC_InteractRange);
    // If three buttons are taken and one object goes out of reach just as a fourth comes near,
    // adding within the loop could reach the fourth while all places are still full. Places go by
    // the order of the list, not by distance, and an object that has a button keeps it while it is
    // in reach.
    List<uint64_t> near; // they get their buttons after others have lost theirs
    for (const auto& [key, object] : _Dic_Interact_List) {
        // An entry whose object is null counts as out of reach and loses its button.
        const bool isNear = object && Vector3::Distance(object->Object().Position(), me->Object().Position()) <= reach;
        if (isNear)
            near.Add(key);
        else
            RemoveReachAbleList(key);
    }
    for (uint64_t key : near) AddReachAbleList(key);
}

// --- Buttons

Ref<Interact_Button> Interact_Button_ManageMent::Active_Button() {
    // A new copy goes through the pool too, so it starts in the same state as a used one, and
    // First always finds a button.
    if (pool.Empty()) AddPool(SceneObject::Copy(&Template->Object())->GetComponent<Interact_Button>());
    const Ref<Interact_Button> button = pool.First();
    pool.RemoveAt(0);
    SceneObject& object = button->Object();
    object.SetParent(_gridLayout, Keep::Local);
    object.SetLocalScale(Vector3::One);
    object.SetAsFirstSibling();
    object.SetActive(true);
    return button;
}
void Interact_Button_ManageMent::AddPool(const Ref<Interact_Button>& used) {
    // AddReachAbleList adds a handler at each use. Without this, a press on a reused button would
    // also go to the objects it stood for earlier.
    used->_button->OnClick.Clear();
    used->Object().SetActive(false);
    used->Object().SetParent(_Pooled_Obj_Parent, Keep::Local);
    pool.Add(used);
}
