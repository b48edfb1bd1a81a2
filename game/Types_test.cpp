/*
 * Walks through the registered types and tries them out, so a new class is covered without a test
 * of its own. Components are made by name and switched on and off, fields are followed to the
 * types they hold, and views are built from nothing but their type name. The lower bounds at the
 * end of two tests keep an empty registry from passing.
 */
#include <gtest/gtest.h>

#include "game/ui/windows/UIWindow.h"

// Whatever content may name can be made, and every screen opens before anybody has drawn it.

static std::string SwitchOnAndOff(const TypeInfo& type) {
    Log::Capture log;
    // A Ref notices when the object is gone, which the check before Destroy relies on. The step on
    // either side of Destroy lets the frame and the clean-up run.
    Ref<SceneObject> object = SceneObject::Make(type.name);
    Guard(type.name, [&] { object->Add(type); });
    App::Step();
    if (object) object->Destroy();  // some end by themselves
    App::Step();
    return log.Text();
}

TEST(Types, EveryComponentCanBeMadeByItsName) {
    Log::SetPrinted(Log::Level(9));
    int made = 0;
    for (auto* type : ConcreteTypesBelow(typeid(Component))) {
        // A name leads to one type only, so a second one of the same name could never be made from
        // content.
        if (FindType(type->name) != type) ADD_FAILURE() << type->name << " stands for two types";
        SwitchOnAndOff(*type);
        made++;
    }
    App::Reset();
    Log::SetPrinted(Log::Level::Info);
    EXPECT_GT(made, 1000);
}

// What fields hold, at any depth, has FIELDS itself; else records would read nothing, and references find nothing on
// phones.
TEST(Types, EveryFieldCanBeRead) {
    for (auto* type : AllTypes())
        for (auto* field = type->fields; field && field->name; field++) {
            // Lists are unwrapped until something without elements is left: a list of lists of
            // records ends at the record.
            auto* held = field->type;
            while (held && held->element) held = held->element;
            bool named = held && (held->kind == FieldKind::Record || held->kind == FieldKind::Reference);
            if (named && !FindType(held->Type()))
                ADD_FAILURE() << type->name << "." << field->name << " holds a " << TypeName(held->Type());
        }
}

TEST(Types, EveryViewHasWidgetsForItsFields) {
    Log::SetPrinted(Log::Level(9));
    auto canvas = SceneObject::MakeWith<Canvas>("Canvas")->Object();
    int views = 0;
    for (auto* type : ConcreteTypesBelow(typeid(UIView))) {
        Log::Capture log;
        Ptr<SceneObject> sample = Templates::Build(Json::Object("view", type->name), type->name);
        auto view = sample->GetBelow<UIView>(true);
        ASSERT_TRUE(view) << type->name;
        for (auto info = type; info; info = info->base)
            for (auto field = info->fields; field && field->name; field++) {
                // Entries for the base class are skipped here, as the outer loop visits the bases
                // itself.
                if (field->base || field->type->kind != FieldKind::Reference) continue;
                const TypeInfo* wanted = FindType(field->type->Type());
                if (!wanted || !wanted->IsBelow(typeid(engine::Graphic))) continue;
                bool filled = false;
                void* record = CastTo(*type->type, view);
                // An offset counts from the class that declares the field. The pointer is
                // therefore moved up base by base until it stands for that class; for a field of
                // the view's own class it stays as it is.
                for (auto above = type; above != info; above = above->base) record = above->toBase(record);
                field->type->Visit(static_cast<char*>(record) + field->offset, [&](Ptr<Referable> target) {
                    filled = true;
                    return target;
                });
                EXPECT_TRUE(filled) << type->name << "." << field->name;
            }
        Ptr<SceneObject> copy = sample->Copy(canvas);
        App::Step();
        copy->Destroy();
        delete sample;
        views++;
    }
    App::Reset();
    Log::SetPrinted(Log::Level::Info);
    EXPECT_GT(views, 100);
}
