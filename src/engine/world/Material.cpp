/*
 * Stores a material's properties in a plain list that is searched by name. Setters go through Get,
 * which adds a missing property, while getters go through Find and leave the list as it is.
 */
#include "engine/world/Material.h"

Material::Material(const Material& original)
    : Name(original.Name + "(Clone)"), Shader(original.Shader), RenderQueue(original.RenderQueue),
      properties(original.properties) {}

std::shared_ptr<Material> Material::Create(std::string name, std::string shader) {
    // std::make_shared couldn't reach the private constructor.
    std::shared_ptr<Material> material(new Material());
    material->Name = std::move(name);
    material->Shader = std::move(shader);
    return material;
}
std::shared_ptr<Material> Material::Copy(const Material& original) {
    return std::shared_ptr<Material>(new Material(original));
}

const Material::Property* Material::Find(std::string_view name) const {
    for (const Property& property : properties)
        if (property.Name == name) return &property;
    return nullptr;
}
Material::Property& Material::Get(std::string_view name) {
    // Casting const away is allowed here, since Get isn't const and so may change its own
    // properties.
    if (const Property* property = Find(name)) return const_cast<Property&>(*property);
    // The reference only holds until another property is added, as the vector may then move its
    // elements.
    return properties.emplace_back(Property{std::string(name), 0, {}, {}});
}

bool Material::Has(std::string_view property) const {
    return Find(property) != nullptr;
}
float Material::GetFloat(std::string_view name) const {
    const Property* property = Find(name);
    return property ? property->Number : 0;
}
void Material::SetFloat(std::string_view name, float value) {
    Get(name).Number = value;
}
Color Material::GetColor(std::string_view name) const {
    const Property* property = Find(name);
    return property ? property->Tint : Color();
}
void Material::SetColor(std::string_view name, const Color& value) {
    Get(name).Tint = value;
}
void Material::SetTexture(std::string_view name, std::string texture) {
    Get(name).Texture = std::move(texture);
}
