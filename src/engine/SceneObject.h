// The objects of a scene: a tree of named objects with components. Destroying one takes effect at the end of the frame.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class ClassInfo;
class RectTransform;

// What an object keeps when it gets another parent: its position, rotation and scale relative to the parent, or those
// in the world.
enum class Keep { Local, World };

class SceneObject : public Referable {
public:
    static Ref<SceneObject> Create(std::string name, Ref<SceneObject> parent = nullptr);
    // Makes a deep copy below `parent`, with "(Clone)" added to the name. It keeps the original's local position,
    // rotation and scale, and whether the original itself is active. References inside the copied tree point to the
    // copies.
    static Ref<SceneObject> Copy(const Ref<SceneObject>& original, Ref<SceneObject> parent = nullptr);
    static void Destroy(const Ref<SceneObject>& object);
    static void Destroy(const Ref<Component>& component);

    const std::string& Name() const { return name; }
    void SetName(std::string newName) { name = std::move(newName); }
    std::string Tag;
    // The index of the layer that decides which cameras draw the object and which clicks can hit it. Layers has the
    // names.
    int Layer = 0;
    void SetLayerOfAll(int layer);

    // --- Shown or hidden
    bool ActiveSelf() const { return activeSelf; }
    bool ActiveInHierarchy() const { return activeInHierarchy; }
    void SetActive(bool active); // does nothing when the object already is as wanted

    // --- The tree. Children are drawn in their order, so the last one is in front.
    Ref<SceneObject> Parent() const { return parent; }
    void SetParent(const Ref<SceneObject>& newParent, Keep keep = Keep::World);
    int ChildCount() const { return static_cast<int>(children.size()); }
    Ref<SceneObject> Child(int index) const; // throws for a wrong index
    int SiblingIndex() const;
    void SetSiblingIndex(int index);
    void SetAsFirstSibling() { SetSiblingIndex(0); }
    void SetAsLastSibling();
    bool IsChildOf(const SceneObject& other) const; // also true for the object itself
    // A direct child by its name, or an object further down by a path such as "Top/Text_Title". Null when it is
    // missing.
    Ref<SceneObject> FindChild(std::string_view path) const;
    // The object itself or one below it, by name. Searches depth first and finds hidden objects, too.
    Ref<SceneObject> FindBelow(std::string_view name);

    // --- Components
    template <typename T>
    Ref<T> AddComponent() {
        T* made = new T();
        Add(made);
        return made;
    }
    // The first component of the class, or of one derived from it. Null without one.
    template <typename T>
    Ref<T> GetComponent() const {
        for (Component* component : components)
            if (T* found = dynamic_cast<T*>(component); found && !component->IsDestroyed()) return found;
        return nullptr;
    }
    // Searches the object itself first, then the objects below it, depth first. Hidden objects only count with
    // includeHidden.
    template <typename T>
    Ref<T> GetComponentInChildren(bool includeHidden = false) const {
        if (Ref<T> found = includeHidden || activeInHierarchy ? GetComponent<T>() : nullptr) return found;
        for (SceneObject* child : children)
            if (Ref<T> found = child->GetComponentInChildren<T>(includeHidden)) return found;
        return nullptr;
    }
    template <typename T>
    List<Ref<T>> GetComponentsInChildren(bool includeHidden = false) const {
        List<Ref<T>> found;
        Collect(found, includeHidden);
        return found;
    }
    // Searches the object itself first, then the objects above it.
    template <typename T>
    Ref<T> GetComponentInParent() const {
        for (const SceneObject* at = this; at; at = at->parent)
            if (Ref<T> found = at->GetComponent<T>()) return found;
        return nullptr;
    }
    List<Ref<Component>> Components() const;

    // --- Position, rotation and scale. Objects of the interface also have a Rectangle.
    const Vector3& LocalPosition() const { return localPosition; }
    const Quaternion& LocalRotation() const { return localRotation; }
    const Vector3& LocalScale() const { return localScale; }
    void SetLocalPosition(const Vector3& position);
    void SetLocalRotation(const Quaternion& rotation);
    void SetLocalScale(const Vector3& scale);
    Vector3 Position() const;
    Quaternion Rotation() const;
    Vector3 LossyScale() const;
    void SetPosition(const Vector3& position);
    void SetRotation(const Quaternion& rotation);
    Vector3 ToWorld(const Vector3& local) const;
    Vector3 ToLocal(const Vector3& world) const;
    Vector3 Forward() const { return Rotation() * Vector3::Forward; }
    Vector3 Right() const { return Rotation() * Vector3::Right; }
    void LookAt(const Vector3& point);
    RectTransform* Rectangle() const { return rectangle; } // null outside the interface

    // --- Search among all objects, in the order of the tree
    static Ref<SceneObject> Find(std::string_view name);    // only finds visible objects
    static Ref<SceneObject> FindAny(std::string_view name); // also finds hidden objects
    template <typename T>
    static Ref<T> FindFirst(bool includeHidden = false) {
        for (SceneObject* root : Roots())
            if (Ref<T> found = root->GetComponentInChildren<T>(includeHidden)) return found;
        return nullptr;
    }
    static const std::vector<SceneObject*>& Roots();

    // Keeps the object when the scene changes.
    void KeepAcrossScenes() { keptAcrossScenes = true; }

    // --- For template builders. AddUnfilled adds a component whose Created hook isn't called yet, so that its fields
    // can be filled. Awaken then calls the waiting hooks of the whole tree.
    Component& AddUnfilled(const ClassInfo& type);
    void Awaken();

private:
    friend class SceneWorld;
    friend class Component;
    friend class RectTransform;
    friend class InterfaceTree;
    friend class LayoutPass;

    explicit SceneObject(std::string name) : name(std::move(name)) {}
    ~SceneObject() override;
    void Add(Component* component);                                  // attaches it and calls its first hooks
    void Attach(Component* component);                               // its fields can still be filled before Complete
    static void Complete(const std::vector<Ref<Component>>& filled); // calls Created, and Enabled where it is due
    void RefreshActive();
    void CollectChanged(std::vector<Ref<Component>>& changed);
    static void RunPendingHooks(const std::vector<Ref<Component>>& changed);
    static SceneObject* CopyTree(const SceneObject& original, SceneObject* parent, CopyMap& copies);
    void FillCopies(const SceneObject& original, const CopyMap& copies);
    template <typename T>
    void Collect(List<Ref<T>>& found, bool includeHidden) const {
        if (!includeHidden && !activeInHierarchy) return;
        for (Component* component : components)
            if (T* match = dynamic_cast<T*>(component)) found.Add(match);
        for (SceneObject* child : children) child->Collect(found, includeHidden);
    }
    std::vector<SceneObject*>& Siblings() const;
    // Tells the interface that children have changed, if the object is a part of it or holds parts of it.
    void ChildrenChanged() const;

    std::string name;
    bool activeSelf = true, activeInHierarchy = false, keptAcrossScenes = false;
    SceneObject* parent = nullptr;
    std::vector<SceneObject*> children;
    std::vector<Component*> components;
    Vector3 localPosition, localScale = Vector3::One;
    Quaternion localRotation;
    RectTransform* rectangle = nullptr;
    int placeInInterface = 0; // where InterfaceTree has it, if it is shown there
};

template <typename T>
Ref<T> Component::GetComponent() const {
    return object->GetComponent<T>();
}

// The names of the layers. In a mask, each layer has one bit.
class Layers {
public:
    static int Index(std::string_view name); // an unknown name becomes a new layer; there can be 32
    static uint32_t Mask(std::initializer_list<std::string_view> names);
};
