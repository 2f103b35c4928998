#include "world/field/FieldTemplates.h"

#include "engine/SceneObject.h"
#include "engine/template/Templates.h"
#include "game/GameMain.h"
#include "world/field/FieldObjectManage.h"
#include "world/field/GOPoolManager.h"

// Gives a pool the template that it copies: from the layout of this name or, without one, from the class. The template
// is below a hidden object, so that only copies from the pool become active. Touches find them by their layer.
static void GiveTemplate(const Ref<GOPoolManager>& pool, const char* name, const char* className, const char* layer) {
    if (!pool || !pool->defaultTemplates.Empty()) return;
    const Ref<SceneObject> shelf = SceneObject::Create("BuiltIn", &pool->Object());
    shelf->SetActive(false);
    const Ref<SceneObject> made = Templates::Make(Templates::FindLayout(name) ? name : className, shelf);
    if (!made) return;
    made->SetName(name);
    made->Layer = Layers::Index(layer);
    made->SetActive(false);
    pool->defaultTemplates.Add(made);
}

void FieldTemplates::Fill(GameMain& game) {
    GiveTemplate(game.PCPoolManager, "Tavrin_PC", "PC", "Player");
    GiveTemplate(game.NPCPoolManager, "Tavrin_NPC", "NPC", "NPC");
    GiveTemplate(game.FieldItemPoolManager, "Tavrin_FieldItem", "FieldItem", "FieldItem");
    GiveTemplate(game.PetPoolManager, "Tavrin_Pet", "Pet", "Default");
    FieldObjectManage& field = *game._FieldObjectManage;
    field.PCPoolManager = game.PCPoolManager;
    field.NPCPoolManager = game.NPCPoolManager;
    field.FieldItemPoolManager = game.FieldItemPoolManager;
    field.PetPoolManager = game.PetPoolManager;
    field.ModelAfterimagePoolManager = game.ModelAfterimagePoolManager;
}
