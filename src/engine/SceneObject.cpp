/*
 * Keeps the scene tree as raw pointers in both directions, parent to children and back, with the
 * roots in a list held by SceneWorld. Changes to activity, whether from creation, copying,
 * switching or a new parent, first settle the flags of the affected objects and collect their
 * components, and only then run hooks through RunPendingHooks. This order matters because a hook
 * may itself change the tree. World position, rotation and scale aren't stored but worked out
 * along the chain of parents. Changes that can affect the interface are reported to InterfaceTree.
 */
#include "engine/SceneObject.h"

#include "engine/ClassInfo.h"
#include "engine/Guard.h"
#include "engine/Log.h"
#include "engine/SceneWorld.h"
#include "engine/ui/DoublePress.h"
#include "engine/ui/InterfaceTree.h"
#include "engine/ui/PressTrail.h"
#include "engine/ui/RectTransform.h"

SceneObject::~SceneObject() = default;

const std::vector<SceneObject*>& SceneObject::Roots() {
    return SceneWorld::Roots;
}
std::vector<SceneObject*>& SceneObject::Siblings() const {
    return parent ? parent->children : SceneWorld::Roots;
}

Ref<SceneObject> SceneObject::Create(std::string name, Ref<SceneObject> parent) {
    auto* object = new SceneObject(std::move(name));
    object->parent = parent.Get();
    object->Siblings().push_back(object);
    // The flag starts as false, so it has to be set here, before a component is added:
    // RunPendingHooks reads it to decide about Enabled.
    object->activeInHierarchy = !object->parent || object->parent->activeInHierarchy;
    if (object->parent) object->Layer = object->parent->Layer;
    return object;
}

void SceneObject::Destroy(const Ref<SceneObject>& object) {
    SceneWorld::QueueDestroy(object);
}
void SceneObject::Destroy(const Ref<Component>& component) {
    SceneWorld::QueueDestroy(component);
}

// First pass of Copy: builds the objects and empty components and records each pair in `copies`.
// It runs no hooks, and the topmost copy isn't in its parent's list of children yet.
SceneObject* SceneObject::CopyTree(const SceneObject& original, SceneObject* parent, CopyMap& copies) {
    auto* copy = new SceneObject(original.name);
    copies.Add(&original, copy);
    copy->parent = parent;
    copy->Tag = original.Tag;
    copy->Layer = original.Layer;
    copy->activeSelf = original.activeSelf;
    copy->localPosition = original.localPosition;
    copy->localRotation = original.localRotation;
    copy->localScale = original.localScale;
    for (const Component* component : original.components) {
        const ClassInfo& type = ClassInfo::Of(*component);
        // The description found must be that of the component's own class. With that of a base,
        // Make would create an object of the wrong class. A component left out here has no entry
        // in `copies`, so FillCopies passes over it.
        if (*type.Type != typeid(*component) || !type.Make) {
            Log::Error("{} can't be copied: its class has no description", original.name);
            continue;
        }
        Component* made = type.Make();
        made->object = copy;
        made->isEnabled = component->isEnabled;
        copy->components.push_back(made);
        if (component == original.rectangle) copy->rectangle = static_cast<RectTransform*>(made);
        copies.Add(component, made);
    }
    for (const SceneObject* child : original.children) copy->children.push_back(CopyTree(*child, copy, copies));
    return copy;
}

// Second pass of Copy. It needs the finished map, since a field may refer to an object or
// component anywhere in the tree, even to one that comes later.
void SceneObject::FillCopies(const SceneObject& original, const CopyMap& copies) {
    for (const Component* component : original.components) {
        auto* copy = static_cast<Component*>(copies.Find(component));
        if (!copy) continue;
        // A description lists only the fields of its own level, so the loop climbs through the
        // bases to copy the inherited ones too.
        for (const ClassInfo* type = &ClassInfo::Of(*component); type; type = type->Base())
            for (const FieldInfo& field : type->Fields) field.Type->Copy(field.In(*copy), field.In(*component), copies);
        copy->CopiedFrom(*component, copies);
    }
    // Children are matched by index, which works because CopyTree appended them in the original's
    // order.
    for (size_t i = 0; i < original.children.size(); ++i) children[i]->FillCopies(*original.children[i], copies);
}

Ref<SceneObject> SceneObject::Copy(const Ref<SceneObject>& original, Ref<SceneObject> parent) {
    CopyMap copies;
    SceneObject* copy = CopyTree(*original, parent.Get(), copies);
    copy->FillCopies(*original, copies);
    copy->name += "(Clone)";
    // The copy joins its siblings only after both passes. If `parent` is the original or lies
    // inside it, an earlier entry would make the copy a part of the tree that is being copied.
    copy->Siblings().push_back(copy);
    if (copy->rectangle) copy->rectangle->Follow();
    // Until now the copied objects count as inactive. This works out their real state and calls
    // Created and Enabled.
    copy->Awaken();
    copy->ChildrenChanged();
    return copy;
}

void SceneObject::Attach(Component* component) {
    component->object = this;
    components.push_back(component);
    component->Attached();
    if (rectangle) InterfaceTree::Changed();
}
// Calls Created on all given components before the first Enabled, so that an Enabled hook can rely
// on its neighbours in the list being set up.
void SceneObject::Complete(const std::vector<Ref<Component>>& filled) {
    for (const Ref<Component>& component : filled) {
        if (!component || component->created) continue;
        // Set before the hook runs, so that a nested Complete started by the hook doesn't call
        // Created a second time.
        component->created = true;
        Guarded("Created", [&] { component->Created(); });
    }
    RunPendingHooks(filled);
}
void SceneObject::Add(Component* component) {
    Attach(component);
    Complete({Ref<Component>(component)});
}

// Until Awaken is called on this object or one above it, the component's `created` stays false and
// RunPendingHooks skips it, even if the object is switched on or off meanwhile. Throws if the
// class has no Make.
Component& SceneObject::AddUnfilled(const ClassInfo& type) {
    if (!type.Make) throw std::logic_error(std::string("Only a base, not to be made: ") + type.Name);
    Component* made = type.Make();
    Attach(made);
    return *made;
}

void SceneObject::Awaken() {
    std::vector<Ref<SceneObject>> tree{this};
    // Loops by index because the vector grows during the loop, which would invalidate iterators.
    // Parents end up before their children, and the loop below needs that: an object's state is
    // worked out from its parent's fresh one.
    for (size_t i = 0; i < tree.size(); ++i)
        for (SceneObject* child : tree[i]->children) tree.push_back(child);
    std::vector<Ref<Component>> all;
    for (const auto& object : tree) {
        object->activeInHierarchy = object->activeSelf && (!object->parent || object->parent->activeInHierarchy);
        for (Component* component : object->components) all.push_back(component);
    }
    Complete(all);
}

List<Ref<Component>> SceneObject::Components() const {
    return {components.begin(), components.end()};
}

void SceneObject::SetLayerOfAll(int layer) {
    Layer = layer;
    for (SceneObject* child : children) child->SetLayerOfAll(layer);
}

void SceneObject::SetActive(bool active) {
    if (activeSelf == active) return;
    activeSelf = active;
    if (rectangle) DoublePress::Changes(this);
    // `activeSelf` has changed but `activeInHierarchy` hasn't yet; RefreshActive updates it and
    // then runs the hooks. Under a hidden parent no hooks of the tree run, yet Switches still
    // fires.
    ChildrenChanged();
    RefreshActive();
    PressTrail::Switches.Fire(*this);
}

void SceneObject::ChildrenChanged() const {
    // Looks only at the object and its direct children. A plain object whose parts of the
    // interface lie deeper doesn't report a change here.
    bool holdsInterface = rectangle || std::any_of(children.begin(), children.end(),
                                                   [](const SceneObject* child) { return child->rectangle; });
    if (holdsInterface) InterfaceTree::Changed();
    if (parent && parent->rectangle) parent->rectangle->ChildrenChanged();
}

void SceneObject::RefreshActive() {
    std::vector<Ref<Component>> changed;
    CollectChanged(changed);
    RunPendingHooks(changed);
}

void SceneObject::CollectChanged(std::vector<Ref<Component>>& changed) {
    bool now = activeSelf && (!parent || parent->activeInHierarchy);
    // Where the state stays the same, nothing below can change either, so the walk ends. For
    // example, when a parent is shown, a child with `activeSelf` false stays hidden, and its whole
    // branch is left alone.
    if (now == activeInHierarchy) return;
    activeInHierarchy = now;
    for (Component* component : components) changed.push_back(component);
    for (SceneObject* child : children) child->CollectChanged(changed);
}

// Runs the hooks that the present state calls for, since an earlier hook may have changed it back.
void SceneObject::RunPendingHooks(const std::vector<Ref<Component>>& changed) {
    for (const Ref<Component>& component : changed) {
        // Components still waiting for Created are passed over. Complete comes back here once it
        // has called that hook.
        if (!component || !component->created) continue;
        bool visible = component->object->activeInHierarchy, on = component->isEnabled && visible;
        // Compares with what the component was last told, not with what the caller changed. If an
        // earlier hook has hidden the object again before this component's turn, both sides are
        // false and Enabled isn't called.
        if (on != component->running) {
            // Set before the hook, so that a nested pass started by it sees the new state and
            // doesn't repeat the call.
            component->running = on;
            if (on) {
                SceneWorld::Join(component.Get());
                Guarded("Enabled", [&] { component->Enabled(); });
            } else {
                SceneWorld::Leave(component.Get());
                Guarded("Disabled", [&] { component->Disabled(); });
            }
        }
        // Only a hidden object stops the routines; switching off just the component lets them go
        // on. The reference is tested again because the hook may have ended the component.
        if (component && !component->object->activeInHierarchy) Routines::StopAllOf(*component);
    }
}

void SceneObject::SetParent(const Ref<SceneObject>& newParent, Keep keep) {
    // IsChildOf also counts the object itself, so this refuses both a loop in the tree and an
    // object as its own parent. Nothing has been changed at this point.
    if (newParent && newParent->IsChildOf(*this)) {
        Log::Error("{} can't be put under itself", name);
        return;
    }
    // Read before the move, since these values depend on the old chain of parents.
    Vector3 position = Position(), scale = LossyScale();
    Quaternion rotation = Rotation();
    Vector2 measured = rectangle ? rectangle->MeasuredSize() : Vector2();
    std::erase(Siblings(), this);
    // Called while `parent` is still the old one, and again at the end for the new one, so that
    // both sides learn of the change.
    ChildrenChanged();
    parent = newParent.Get();
    Siblings().push_back(this);
    if (rectangle) rectangle->Follow();
    if (keep == Keep::World) {
        if (parent) {
            Vector3 outer = parent->LossyScale();
            // Divides the outer scale out: a world scale of 2 below a parent of scale 4 becomes a
            // local 0.5. An axis with an outer scale of 0 can't be divided, so it takes the world
            // value as it is.
            auto withoutOuter = [](float whole, float around) { return around == 0 ? whole : whole / around; };
            localScale = {withoutOuter(scale.X, outer.X), withoutOuter(scale.Y, outer.Y),
                          withoutOuter(scale.Z, outer.Z)};
        } else
            localScale = scale;
        if (rectangle) rectangle->SetMeasuredSize(measured);
        SetRotation(rotation);
        SetPosition(position);
    }
    // With Keep::Local no setter has run, but the place in the world may still differ below the
    // new parent, so the move is reported here.
    InterfaceTree::Moved(*this);
    ChildrenChanged();
    RefreshActive();
}

Ref<SceneObject> SceneObject::Child(int index) const {
    if (index < 0 || index >= ChildCount()) ThrowIndexError(index, children.size());
    return children[index];
}

int SceneObject::SiblingIndex() const {
    const auto& siblings = Siblings();
    return static_cast<int>(std::find(siblings.begin(), siblings.end(), this) - siblings.begin());
}
void SceneObject::SetSiblingIndex(int index) {
    auto& siblings = Siblings();
    std::erase(siblings, this);
    // The object is already taken out, so the index counts among the others. With three siblings
    // two remain, and 2 or anything above puts it last; a negative index puts it first.
    index = std::clamp(index, 0, static_cast<int>(siblings.size()));
    siblings.insert(siblings.begin() + index, this);
    ChildrenChanged();
}
void SceneObject::SetAsLastSibling() {
    SetSiblingIndex(std::numeric_limits<int>::max());
}

bool SceneObject::IsChildOf(const SceneObject& other) const {
    for (const SceneObject* at = this; at; at = at->parent)
        if (at == &other) return true;
    return false;
}

// Takes one name off the path per level: "Top/Text_Title" looks for "Top" here, then for
// "Text_Title" in it. Only the first child with a matching name is entered, even if a later one of
// the same name holds the rest.
Ref<SceneObject> SceneObject::FindChild(std::string_view path) const {
    size_t cut = path.find('/');
    std::string_view first = path.substr(0, cut);
    for (SceneObject* child : children)
        if (child->name == first) return cut == path.npos ? child : child->FindChild(path.substr(cut + 1));
    return nullptr;
}

Ref<SceneObject> SceneObject::FindBelow(std::string_view wanted) {
    if (name == wanted) return this;
    for (SceneObject* child : children)
        if (Ref<SceneObject> found = child->FindBelow(wanted)) return found;
    return nullptr;
}

Ref<SceneObject> SceneObject::Find(std::string_view name) {
    // The lambda gets itself as an argument so that it can call itself. Skipping an inactive
    // object skips its whole branch, so testing `activeSelf` on the way down is enough.
    const auto find = [name](const auto& find, const std::vector<SceneObject*>& objects) -> SceneObject* {
        for (SceneObject* object : objects) {
            if (!object->activeSelf) continue;
            if (object->name == name) return object;
            if (SceneObject* found = find(find, object->children)) return found;
        }
        return nullptr;
    };
    return find(find, Roots());
}
Ref<SceneObject> SceneObject::FindAny(std::string_view name) {
    for (SceneObject* root : Roots())
        if (Ref<SceneObject> found = root->FindBelow(name)) return found;
    return nullptr;
}

Vector3 SceneObject::ToWorld(const Vector3& local) const {
    Vector3 point = local;
    // Goes from the inside out, and at each level scales, then turns, then moves. With scale 2 and
    // position (5, 0, 0), unturned and without a parent, (1, 0, 0) becomes (7, 0, 0).
    for (const SceneObject* at = this; at; at = at->parent) {
        point = point.Scaled(at->localScale);
        if (at->localRotation != Quaternion()) point = at->localRotation * point; // most objects aren't turned
        point += at->localPosition;
    }
    return point;
}
Vector3 SceneObject::ToLocal(const Vector3& world) const {
    // Undoes ToWorld in reverse, so the outermost parent comes first. In the example there, (7, 0,
    // 0) minus 5 is 2, and divided by 2 gives 1 again. An axis of scale 0 gives 0.
    Vector3 point = parent ? parent->ToLocal(world) : world;
    point = localRotation.Inverse() * (point - localPosition);
    auto ratio = [](float value, float scale) { return scale == 0 ? 0 : value / scale; };
    return {ratio(point.X, localScale.X), ratio(point.Y, localScale.Y), ratio(point.Z, localScale.Z)};
}
Vector3 SceneObject::Position() const {
    return parent ? parent->ToWorld(localPosition) : localPosition;
}
Quaternion SceneObject::Rotation() const {
    return parent ? parent->Rotation() * localRotation : localRotation;
}
Vector3 SceneObject::LossyScale() const {
    return parent ? parent->LossyScale().Scaled(localScale) : localScale;
}
void SceneObject::SetLocalPosition(const Vector3& position) {
    if (localPosition == position) return;
    localPosition = position;
    if (rectangle) rectangle->FollowLocalPosition();
    InterfaceTree::Moved(*this);
}
void SceneObject::SetLocalRotation(const Quaternion& rotation) {
    if (localRotation == rotation) return;
    localRotation = rotation;
    InterfaceTree::Moved(*this);
}
void SceneObject::SetLocalScale(const Vector3& scale) {
    if (localScale == scale) return;
    localScale = scale;
    InterfaceTree::Moved(*this);
}
void SceneObject::SetPosition(const Vector3& position) {
    SetLocalPosition(parent ? parent->ToLocal(position) : position);
}
void SceneObject::SetRotation(const Quaternion& rotation) {
    // Rotation() is the parent's rotation times the local one, so the parent's inverse has to
    // stand on the left.
    SetLocalRotation(parent ? parent->Rotation().Inverse() * rotation : rotation);
}
void SceneObject::LookAt(const Vector3& point) {
    SetRotation(Quaternion::LookRotation(point - Position()));
}

namespace {
std::vector<std::string>& LayerNames() {
    // "Default" takes index 0, which is also the initial Layer of an object.
    static std::vector<std::string> names{"Default"};
    return names;
}
} // namespace

int Layers::Index(std::string_view name) {
    auto& names = LayerNames();
    auto found = std::find(names.begin(), names.end(), name);
    if (found != names.end()) return static_cast<int>(found - names.begin());
    // A mask has 32 bits, so the indexes end at 31. A further name is logged and falls back to
    // layer 0.
    if (names.size() == 32) {
        Log::Error("More than 32 layers: {}", name);
        return 0;
    }
    names.emplace_back(name);
    return static_cast<int>(names.size()) - 1;
}
uint32_t Layers::Mask(std::initializer_list<std::string_view> names) {
    uint32_t mask = 0;
    // Layers 0 and 3 give 1 | 8 = 9. As Index registers unknown names, asking for a mask can
    // create layers.
    for (std::string_view name : names) mask |= 1u << Index(name);
    return mask;
}
