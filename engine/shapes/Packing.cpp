#include "engine/shapes/ShapeMaker.h"
#include "engine/shapes/Workshop.h"

#include <cstring>

// Shapes as bytes: plain records in the machine's own order, since a cache never travels.

namespace engine {
namespace {

template <class T>
concept Plain = std::is_trivially_copyable_v<T>;

class Out {
public:
    std::string Bytes;
    template <Plain T>
    void operator()(T& value) {
        Bytes.append(reinterpret_cast<const char*>(&value), sizeof value);
    }
    template <class T>
    void List(std::vector<T>& list) {
        std::uint32_t count = static_cast<std::uint32_t>(list.size());
        (*this)(count);
        if constexpr (Plain<T>) Bytes.append(reinterpret_cast<const char*>(list.data()), list.size() * sizeof(T));
    }
    std::size_t Place() const { return Bytes.size(); }
    static constexpr bool Reading = false;
};

class In {
public:
    explicit In(const std::string& bytes) : _begin(bytes.data()), _at(_begin), _left(bytes.size()) {}
    template <Plain T>
    void operator()(T& value) {
        Copy(&value, sizeof value);
    }
    template <class T>
    void List(std::vector<T>& list) {
        std::uint32_t count = 0;
        (*this)(count);
        if (count > _left) return void(Broken = true);
        if constexpr (Plain<T>) {
            if (count * sizeof(T) > _left) return void(Broken = true);
            list.resize(count);
            Copy(list.data(), count * sizeof(T));
        } else {
            list.resize(count);
        }
    }
    bool Broken = false;
    bool AtEnd() const { return !_left; }
    std::size_t Place() const { return static_cast<std::size_t>(_at - _begin); }
    std::function<MeshData(std::size_t from, std::size_t to)> Again;  // where triangles may stay
    static constexpr bool Reading = true;

private:
    void Copy(void* to, std::size_t size) {
        if (Broken || size > _left) return void(Broken = true);
        if (size) std::memcpy(to, _at, size);
        _at += size, _left -= size;
    }
    const char *_begin, *_at;
    std::size_t _left;
};

// The triangles between these places of what is kept of a shape.
MeshData ReadAgain(const std::string& name, std::uint64_t kept, std::size_t from, std::size_t to) {
    std::string bytes(to - from, 0);
    std::ifstream file = workshop::OpenKept("shapes", kept);
    file.seekg(static_cast<std::streamoff>(from));
    if (!file.read(bytes.data(), static_cast<std::streamsize>(bytes.size())))  // the cache was emptied meanwhile
        bytes = ShapeMaker::Pack(*Shape::Borrow(name)).substr(from, to - from);
    MeshData data;
    In in(bytes);
    in.List(data.Vertices);
    in.List(data.Indices);
    return data;
}

template <class Way>
void Run(Way& way, std::string& text) {
    std::vector<char> letters(text.begin(), text.end());
    way.List(letters);
    text.assign(letters.begin(), letters.end());
}

template <class Way>
void Run(Way& way, std::shared_ptr<const Surface>& surface) {
    bool there = surface != nullptr;
    way(there);
    if (!there) return;
    Surface copy = surface ? *surface : Surface{};
    way.List(copy.Points);
    way.List(copy.Corners);
    if constexpr (Way::Reading) surface = std::make_shared<Surface>(std::move(copy));
}

template <class Way>
void Run(Way& way, std::shared_ptr<Mesh>& mesh, const std::string& name) {
    bool there = mesh != nullptr;
    way(there);
    if (!there) return;
    MeshData data = mesh ? mesh->Read() : MeshData{};
    const std::size_t from = way.Place();
    way.List(data.Vertices);
    way.List(data.Indices);
    const std::size_t to = way.Place();
    way.List(data.Parts);
    std::shared_ptr<Mesh> simpler = mesh ? mesh->Simpler() : nullptr;
    Run(way, simpler, name);
    if constexpr (Way::Reading) {
        for (const std::uint32_t index : data.Indices) way.Broken |= index >= data.Vertices.size();
        if (way.Broken) return;
        mesh = std::make_shared<Mesh>(std::move(data), name);
        if (way.Again) mesh->LeaveTriangles([again = way.Again, from, to] { return again(from, to); });
        mesh->SetSimpler(std::move(simpler));
    }
}

template <class Way>
void Run(Way& way, ShapePart& part) {
    Run(way, part.Name);
    way(part.At);
    way(part.Turn);
    Run(way, part.Near, part.Name);
    std::vector<char> materials;
    for (const auto& material : part.Materials)
        for (std::size_t i = 0; i < std::size(ShapeMaterials); ++i)
            if (material == ShapeMaterial(i)) materials.push_back(static_cast<char>(i));
    way.List(materials);
    if constexpr (Way::Reading)
        for (const char material : materials)
            part.Materials.push_back(ShapeMaterial(static_cast<std::size_t>(material)));
    way.List(part.Colliders);
    for (ShapeCollider& collider : part.Colliders) {
        way(collider.Is);
        way(collider.Center);
        way(collider.Size);
        Run(way, collider.Triangles);
    }
    Run(way, part.Exact);
    way.List(part.Children);
    for (ShapePart& child : part.Children) Run(way, child);
}

}  // namespace

std::string ShapeMaker::Pack(const Shape& shape) {
    Shape copy = shape;
    Out out;
    out(copy._bounds);
    out(copy._iconTurn);
    Run(out, copy._body);
    return std::move(out.Bytes);
}

std::shared_ptr<Shape> ShapeMaker::Unpack(const std::string& name, const std::string& bytes, std::uint64_t kept) {
    auto shape = std::make_shared<Shape>();
    shape->_name = name;
    In in(bytes);
    if (kept) in.Again = [name, kept](std::size_t from, std::size_t to) { return ReadAgain(name, kept, from, to); };
    in(shape->_bounds);
    in(shape->_iconTurn);
    Run(in, shape->_body);
    return in.Broken || !in.AtEnd() ? nullptr : shape;
}

}  // namespace engine
