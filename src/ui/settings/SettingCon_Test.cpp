/*
 * Switches the drawing of parts of the field on and off, without removing the objects themselves
 * from the field. Each Click method stores its value in the play data and then calls the Set
 * method of the same name, which reads it back, lights the button and applies it. Ground and
 * things go two ways, through the pieces of a content pack's map and through the blocks of a
 * tilemap; the kind that isn't loaded is passed over. Characters are found in the dictionary of
 * live field objects, pets among the children of the game's object. Open runs all Set methods, so
 * that objects which have appeared since then follow the switches too.
 */
#include "ui/settings/SettingCon_Test.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/world/Light.h"
#include "engine/world/PostProcessing.h"
#include "engine/world/Renderer.h"
#include "engine/world/Terrain.h"
#include "engine/world/Tilemap.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "map/MapControl.h"
#include "map/MapInfoControl.h"
#include "map/MapObject.h"
#include "map/PostProcessManage.h"
#include "world/Model.h"
#include "world/ModelSocket.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/Pet.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(SettingCon_Test, Component,
          FIELDS(Button_Terrain, Button_TerrainDetail, Button_Object, Button_Effect, Button_Shadow, Button_NPCModel,
                 Button_PCModel, Button_SinsuModel, Button_HorseModel, Button_PostProcessing),
          ACTIONS(ClickTerrain, ClickTerrainDetail, ClickObject, ClickEffect, ClickShadow, ClickNPCModel, ClickPCModel,
                  ClickSinsuModel, ClickHorseModel, ClickPostProcessing))

namespace {
// Gives the play data itself, not a copy, so what the Click methods write outlives the panel. The
// play data must exist before any of the methods here runs.
PlayData& Play() {
    return *Game()._PlayData;
}
// Lights the button for this value, and returns whether the switch is on.
bool ShowSwitch(const SettingPanel::Buttons& buttons, int value) {
    // The value is both the button's place and the switch. Anything but 0 counts as on: a 2 would
    // light neither of two buttons, yet return true.
    SettingPanel::Light(buttons, static_cast<uint32_t>(value));
    return value != 0;
}

// Calls `use` for each piece of the loaded map, with its number from 1. Only maps from a content pack have pieces;
// those that are written as texts are drawn in blocks, see ShowOfMap.
template <typename Use>
void ForPieces(Use use) {
    const Ref<MapInfoControl> map = MapInfoControl::Loaded();
    if (!map) return;
    const List<Ref<SceneObject>>& pieces = map->_TerrainObject;
    // An empty place is skipped but still counted, so the numbers keep to the places: without the
    // first piece, the second is still number 2. SetTerrain needs this to find a mesh by its name.
    for (int i = 0; i < pieces.Count(); ++i)
        if (pieces[i]) use(*pieces[i], i + 1);
}
// Shows or hides one part of the map, such as its ground or its plants.
void ShowOfMap(Tilemap::Part part, bool on) {
    if (const Ref<MapControl> map = MapControl::Loaded())
        for (const Ref<SceneObject>& block : map->_MapObjects)
            if (const Ref<Tilemap> look = block ? block->GetComponent<Tilemap>() : nullptr) look->ShowPart(part, on);
}
// Calls `use` for each live object of the type Who or of a class derived from it; an empty entry
// fails the cast and is skipped. It walks through the live dictionary itself, so `use` must not
// add or remove field objects.
template <typename Who, typename Use>
void ForAll(Use use) {
    const Dictionary<uint32_t, Ref<Clickable>>& field = Game()._FieldObjectManage->liveFieldDic;
    for (const auto& [unique, somebody] : field)
        if (Who* one = dynamic_cast<Who*>(somebody.Get())) use(*one);
}
// Hides only the model in the socket. Its owner stays in the field.
void ShowModel(const Ref<ModelSocket>& socket, bool on) {
    if (socket) ShowPart(socket->_Model, on);
}
} // namespace

void SettingCon_Test::Open() {
    SetTerrain();
    SetTerrainDetail();
    SetObject();
    SetEffect();
    SetShadow();
    SetNPCModel();
    SetPCModel();
    SetSinsuModel();
    SetHorseModel();
    SetPostProcessing();
}

void SettingCon_Test::SetTerrain() {
    const bool isOn = ShowSwitch(Button_Terrain, Play()._IsTerrain);
    ForPieces([&](SceneObject& piece, int number) {
        // This return ends the work on one piece only, and the next piece follows. A piece with a
        // Terrain needs no search for a mesh.
        if (const Ref<Terrain> ground = piece.GetComponent<Terrain>()) return ground->SetEnabled(isOn);
        // Ground that is a mesh has the piece's number in its name: the third piece is asked for
        // "Mesh/TerrainData_3". A piece without such a child is left as it is.
        const Ref<SceneObject> mesh = piece.FindChild(fmt::format("Mesh/TerrainData_{}", number));
        if (const Ref<MeshRenderer> look = mesh ? mesh->GetComponent<MeshRenderer>() : nullptr) look->SetEnabled(isOn);
    });
    ShowOfMap(Tilemap::Ground, isOn);
}
// Details that were hidden come back only with the next map.
void SettingCon_Test::SetTerrainDetail() {
    // Acts only when the switch is off; switching on just stores the value and lights the button.
    // Pieces of a content pack's map aren't touched here.
    if (!ShowSwitch(Button_TerrainDetail, Play()._IsTerrainDetail)) ShowOfMap(Tilemap::Details, false);
}
void SettingCon_Test::SetObject() {
    const bool isOn = ShowSwitch(Button_Object, Play()._IsMapObject);
    ForPieces([&](SceneObject& piece, int) {
        for (const Ref<Renderer>& look : piece.GetComponentsInChildren<Renderer>(true)) look->SetEnabled(isOn);
    });
    ShowOfMap(Tilemap::Things, isOn);
}
void SettingCon_Test::SetEffect() {
    ShowSwitch(Button_Effect, Play()._IsEffect);
}
void SettingCon_Test::SetShadow() {
    const bool isOn = ShowSwitch(Button_Shadow, Play()._IsShadow);
    const Ref<MapObject> map = MapObject::Loaded();
    // A strength of 0 takes away the shadow but leaves the light on. Switching on brings back the
    // map's own strength instead of a fixed one, as maps may differ.
    if (map && map->_DirectionLight) map->_DirectionLight->ShadowStrength = isOn ? map->OriginShadowStrength() : 0;
}

void SettingCon_Test::SetNPCModel() {
    const bool isOn = ShowSwitch(Button_NPCModel, Play()._IsNPCModel);
    ForAll<NPC>([&](NPC& npc) { ShowModel(npc._ModelSocket, isOn); });
}
void SettingCon_Test::SetPCModel() {
    const bool isOn = ShowSwitch(Button_PCModel, Play()._IsPCModel);
    ForAll<PC>([&](PC& player) { ShowModel(player._ModelSocket, isOn); });
}
// Guardians that the player has hidden in the settings stay hidden.
void SettingCon_Test::SetSinsuModel() {
    // The button shows the bare switch, while the models follow IsSinsuModel(), which also heeds
    // the player's setting. So "on" may be lit while the guardians remain hidden.
    ShowSwitch(Button_SinsuModel, Play()._IsSinsuModel);
    for (const Ref<Pet>& pet : Game().Object().GetComponentsInChildren<Pet>(true))
        ShowModel(pet->_ModelSocket, Play().IsSinsuModel());
}
void SettingCon_Test::SetHorseModel() {
    const bool isOn = ShowSwitch(Button_HorseModel, Play()._IsHorseModel);
    // Horse and flag go together. The rider has a socket of his own, which SetPCModel handles.
    ForAll<PC>([&](PC& player) {
        ShowModel(player._HorseModelSocket, isOn);
        ShowModel(player._FlagModelSocket, isOn);
    });
}
void SettingCon_Test::SetPostProcessing() {
    const bool isOn = ShowSwitch(Button_PostProcessing, Play()._IsPostProcessing);
    // This switches off the effect, not its object, since the field's object is also the camera.
    for (const Ref<PostProcessManage>& look : {Game()._PostProcessManage, Game()._UIPostProcessManage})
        if (look && look->_Volume) look->_Volume->SetEnabled(isOn);
}

// Here and in the methods below, the value has to be stored first, because the Set method takes it
// from the play data and not as an argument.
void SettingCon_Test::ClickTerrain(int setting) {
    Play()._IsTerrain = setting;
    SetTerrain();
}
void SettingCon_Test::ClickTerrainDetail(int setting) {
    Play()._IsTerrainDetail = setting;
    SetTerrainDetail();
}
void SettingCon_Test::ClickObject(int setting) {
    Play()._IsMapObject = setting;
    SetObject();
}
// Effects that are already running are left alone; only the stored value and the lit button
// change.
void SettingCon_Test::ClickEffect(int setting) {
    Play()._IsEffect = setting;
    SetEffect();
}
void SettingCon_Test::ClickShadow(int setting) {
    Play()._IsShadow = setting;
    SetShadow();
}
void SettingCon_Test::ClickNPCModel(int setting) {
    Play()._IsNPCModel = setting;
    SetNPCModel();
}
void SettingCon_Test::ClickPCModel(int setting) {
    Play()._IsPCModel = setting;
    SetPCModel();
}
void SettingCon_Test::ClickSinsuModel(int setting) {
    Play()._IsSinsuModel = setting;
    SetSinsuModel();
}
void SettingCon_Test::ClickHorseModel(int setting) {
    Play()._IsHorseModel = setting;
    SetHorseModel();
}
void SettingCon_Test::ClickPostProcessing(int setting) {
    Play()._IsPostProcessing = setting;
    SetPostProcessing();
}
