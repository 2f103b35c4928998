/*
 * Turns the scenery lines of a map's text into scene objects with components. MapScenery::Add
 * walks the lines once and builds fog, roofs and tutorial props straight away, while the other
 * kinds are only filed as text in map._Scenery, under the number of the inner map that their tile
 * belongs to. AddInnerMap later splits the filed lines again and builds them below the part it is
 * given, so Add has to run before it. Both find the builder of a line through KindOf, which looks
 * up its first word in sceneryKinds.
 */
#include "map/MapScenery.h"

#include "art/field/Figure.h"
#include "engine/Audio.h"
#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/template/Templates.h"
#include "engine/ui/Text.h"
#include "engine/world/Collider.h"
#include "engine/world/Fog.h"
#include "engine/world/Light.h"
#include "engine/world/TileGrid.h"
#include "map/InnerFloorObj.h"
#include "map/MapObject.h"
#include "map/MapSockets.h"
#include "map/MapSounds.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_NPCInfo.h"

namespace {
using LineWords = List<std::string>;

using Parent = const Ref<SceneObject>&;

// The places of the words in most lines; the words after them depend on the kind.
enum { What, Name, X, Y, More };

// Makes a hidden object on the tile; it's shown when it is complete.
Ref<SceneObject> StandOnTile(const MapObject& map, Parent parent, const LineWords& words) {
    const Ref<SceneObject> object = SceneObject::Create(words[Name], parent);
    object->SetActive(false);
    // A coordinate that can't be read counts as 0, so a misspelt line still makes its object, on
    // tile 0 of that axis.
    object->SetPosition(map._Grid->CellCenter({ParseNumberOr(words[X], 0), ParseNumberOr(words[Y], 0)}));
    return object;
}

// Fog has neither a name nor a tile, so its values begin at the second word: "fog #A8B8C0 42 90"
// has the tint at 1, the start at 2 and the end at 3. A value that can't be read leaves the
// component's own default in place.
void AddFog(MapObject& map, Parent, const LineWords& words) {
    enum { Tint = 1, Start, End };
    const auto fog = map.Object().AddComponent<Fog>();
    fog->Tint = Color::Parse(words[Tint]).value_or(fog->Tint);
    fog->Start = ParseNumberOr(words[Start], fog->Start);
    fog->End = ParseNumberOr(words[End], fog->End);
}

void AddSound(MapObject& map, Parent parent, const LineWords& words) {
    enum { Range = More, Pause };
    const Ref<SceneObject> object = StandOnTile(map, parent, words);
    const auto source = object->AddComponent<AudioSource>();
    // Distances in the text are in tiles, so a range of 12 becomes 12 times the width of a cell.
    source->Range = ParseNumberOr(words[Range], 0.f) * map._Grid->CellSize.X;
    const auto sound = object->AddComponent<Object_SoundPlay>();
    sound->_AudioSource = source;
    sound->_AudioName = words[Name];
    // The sixth word is optional and decides the kind of play: with "20 9" at the end the range is
    // 20 tiles and the sound returns after pauses of 9 seconds. A pause of 0 still gives
    // DELAY_LOOP, but Object_SoundPlay then loops without a gap.
    sound->_PlayType = words.Has(Pause) ? PlayType::DELAY_LOOP : PlayType::LOOP;
    sound->_DelayTime = words.Has(Pause) ? ParseNumberOr(words[Pause], 0.f) : 0;
    object->SetActive(true);
}

void AddThing(MapObject& map, Parent parent, const LineWords& words) {
    const Ref<SceneObject> object = StandOnTile(map, parent, words);
    // Only the socket is made here. The thing itself is taken from the pool when SetObject(true)
    // is called on the socket.
    const auto socket = object->AddComponent<PoolingMapObjectSocket>();
    socket->_PrefabName = words[Name];
    socket->_Size = 45; // the thing is made while it is so far away that nobody sees it appear
    object->SetActive(true);
}

void AddLight(MapObject& map, Parent parent, const LineWords& words) {
    // The colour stands where other kinds have their name, so in "light #9CC4E8 62 42 9" the
    // second word is both the tint and the name of the object.
    enum { Tint = Name, Range = More };
    const Ref<SceneObject> object = StandOnTile(map, parent, words);
    const auto light = object->AddComponent<Light>();
    light->Tint = Color::Parse(words[Tint]).value_or(light->Tint);
    light->Range = ParseNumberOr(words[Range], 1.f) * map._Grid->CellSize.X;
    object->AddComponent<LightSocket>()->_Light = light;
    // LightSocket::Enabled doesn't register a socket without a lamp, so _Light has to be set
    // before the object is shown.
    object->SetActive(true);
}

// Gives the object a trigger area around its tile, with the sides counted in tiles: "9 7" is 9
// cells wide and 7 deep. A side that can't be read is one tile long.
void AddArea(SceneObject& object, const MapObject& map, const LineWords& words) {
    enum { Width = More, Depth };
    const auto area = object.AddComponent<FlatCollider>();
    area->IsTrigger = true;
    area->Size = Vector2(ParseNumberOr(words[Width], 1.f), ParseNumberOr(words[Depth], 1.f)) * map._Grid->CellSize.X;
}
void AddMusic(MapObject& map, Parent parent, const LineWords& words) {
    const Ref<SceneObject> object = StandOnTile(map, parent, words);
    // The area has to be there before the SoundTrigger, whose Created looks for a collider on the
    // same object and listens to nothing if it finds none.
    AddArea(*object, map, words);
    object->AddComponent<SoundTrigger>()->_str_PlayClipName = words[Name];
    object->SetActive(true);
}
// The roof stands on the tile of the room that is nearest to the camera, so that it covers the whole room.
void AddRoof(MapObject& map, Parent parent, const LineWords& words) {
    const Ref<SceneObject> room = StandOnTile(map, parent, words), roof = SceneObject::Create("Roof", room);
    room->Tag = "InnerFloorObj";
    AddArea(*room, map, words);
    // Read back from the collider that AddArea has just made. One tile less than the room is the
    // distance between the centres of its outermost tiles: a room of 3 x 3 gives 2 x 2 cells, and
    // half of that puts the roof one cell from the middle on both axes. A room of 1 x 1 leaves it
    // on the middle.
    const Vector2 size = room->GetComponent<FlatCollider>()->Size - Vector2(1, 1) * map._Grid->CellSize.X;
    roof->SetLocalPosition({-size.X / 2, 0, -size.Y / 2});
    roof->AddComponent<Figure>()->Show(Figure::Kind::Prop, words[Name]);
    room->AddComponent<InnerFloorObj>()->RoofObj = roof;
    room->SetActive(true);
}

// Shows a name over the head of somebody with whom the player can't talk.
void AddName(Parent person, int npc) {
    // A number without a row in the table is logged, and the person stays without a name plate.
    const auto* row = TextDataHolder::GetTextData_NPCInfo().Find(npc);
    if (!row) return Log::Error("The tutorial shows somebody with the number {}, whom nobody knows", npc);
    constexpr float Neck = 1.7f; // the height of the name plate
    const Ref<SceneObject> neck = SceneObject::Create("Neck", person);
    neck->SetLocalPosition({0, Neck, 0});
    if (const Ref<SceneObject> plate = Templates::Make("NameOverHead", neck))
        plate->FindBelow("Text_Name")->GetComponent<Text>()->SetText(row->GetNPCName());
}

// A thing or a person that the tutorial shows.
void AddTutorialProp(MapObject& map, Parent parent, const LineWords& words) {
    enum { Kind = More, Look, Npc };
    // Points to the map's own reference for this name, so the assignment below is what lets the
    // map find the object again. The object isn't activated here and stays hidden until something
    // else shows it.
    Ref<SceneObject>* place = map.FindTutorialProp(words[Name]);
    if (!place) return Log::Error("The tutorial knows nothing of the name {}", words[Name]);
    *place = StandOnTile(map, parent, words);
    (*place)->AddComponent<Figure>()->Show(words[Kind] == "Person" ? Figure::Kind::Person : Figure::Kind::Prop,
                                           words[Look]);
    // The number is an optional seventh word, and names are only added while a game is running.
    if (words.Has(Npc) && GameMain::Instance) AddName(*place, ParseNumberOr(words[Npc], 0));
}

struct Kind {
    const char* Word;
    // The builders read their words without checking, so this must cover the highest index that
    // they use without asking Has: AddSound reads the range at index 4 and therefore needs 5.
    int Least; // the least number of words in the line, including the first
    void (*Add)(MapObject& map, Parent parent, const LineWords& words);
    // If true, the line is kept for AddInnerMap. Such a kind must have its tile in the third and
    // fourth words, because Add finds the inner map by them.
    bool IsOfInnerMap = false;
};
constexpr Kind sceneryKinds[] = {
    {"fog", 4, AddFog},           {"roof", 6, AddRoof},         {"tutorial", 6, AddTutorialProp},
    {"sound", 5, AddSound, true}, {"music", 6, AddMusic, true}, {"thing", 4, AddThing, true},
    {"light", 5, AddLight, true}};

// Gives null both for an unknown first word and for a line that is too short; surplus words are
// ignored. The line must have at least one word.
const Kind* KindOf(const LineWords& words) {
    const Kind* kind = std::ranges::find_if(sceneryKinds, [&](const Kind& each) { return words[What] == each.Word; });
    return kind == std::end(sceneryKinds) || words.Count() < kind->Least ? nullptr : kind;
}
} // namespace

// What follows the ground, which is the line "rows" and a line for each row of tiles.
static std::string_view TextBehindRows(std::string_view text, int rows) {
    constexpr auto None = std::string_view::npos;
    size_t end = text.find("\nrows");
    // Runs rows + 1 times, as the line "rows" itself has to be skipped as well: with 2 rows, end
    // moves to the end of "rows", of the first row and of the second. A text that stops earlier
    // has no scenery.
    for (int line = 0; line <= rows && end != None; ++line) end = text.find('\n', end + 1);
    return end == None ? "" : text.substr(end + 1);
}

void MapScenery::Add(MapObject& map, std::string_view text) {
    for (const std::string& line : SplitLines(TextBehindRows(text, map._BoundSize.Height))) {
        const LineWords words = Split(line, " ", EmptyParts::Drop);
        if (words.Empty()) continue;
        const Kind* kind = KindOf(words);
        if (!kind) {
            Log::Error("A map has scenery that can't be read: {}", line);
        } else if (kind->IsOfInnerMap) {
            const int number = map.NumberAt(ParseNumberOr(words[X], 0), ParseNumberOr(words[Y], 0));
            // A number outside the range goes to the nearest inner map, so -1 is filed under 0.
            // Lines are only ever appended here, so a second Add on the same map would file them
            // twice.
            map._Scenery[static_cast<size_t>(std::clamp(number, 0, MapObject::InnerMaps - 1))].push_back(line);
        } else {
            kind->Add(map, &map.Object(), words);
        }
    }
}

// The number must be from 0 to InnerMaps - 1, since it is used as an index unchecked. The lines
// stay filed, so each call builds the scenery anew.
void MapScenery::AddInnerMap(MapObject& map, int number, const Ref<SceneObject>& part) {
    for (const std::string& line : map._Scenery[static_cast<size_t>(number)]) {
        const LineWords words = Split(line, " ", EmptyParts::Drop);
        // Objects of one kind share a parent named after it, such as "sound". That is the first of
        // the two levels, and the object itself is the second.
        Ref<SceneObject> kind = part->FindChild(words[What]);
        if (!kind) kind = SceneObject::Create(words[What], part);
        // Never null here, because Add files only lines for which KindOf has found a kind.
        KindOf(words)->Add(map, kind, words);
    }
}
