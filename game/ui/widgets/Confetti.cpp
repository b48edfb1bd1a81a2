/*
 * Draws falling papers as quads computed from the age alone, with no state kept for a single
 * paper. OnEnabled starts the age at zero, OnFrame advances it and asks for a redraw, and Fill
 * works out where each paper is.
 */
#include "game/ui/widgets/Confetti.h"

FIELDS(Confetti, BASE(CustomGraphic), amount, seconds)

static const Color papers[] = {{1, 0.82f, 0.34f, 1}, {0.45f, 0.81f, 0.97f, 1}, {0.61f, 0.86f, 0.32f, 1},
                               {1, 0.55f, 0.42f, 1}, {0.75f, 0.61f, 0.98f, 1}, {1, 0.98f, 0.93f, 1}};

// Every paper has its own way, which the same seed tells again in each frame.
void Confetti::Fill(Triangles& triangles) {
    const ::Rect area = Rect()->Area();
    Random random(7);
    for (int i = 0; i < amount; i++) {
        // All random numbers are drawn before a paper can be skipped; otherwise the papers after
        // it would get different ones from frame to frame.
        const float place = random.Range(0.0f, 1.0f), start = random.Range(0.0f, 0.4f),
                    pace = random.Range(0.45f, 0.6f);
        const float sway = random.Range(0.0f, 6.3f), spin = random.Range(4.0f, 11.0f), size = random.Range(9.0f, 17.0f);
        // Runs from 0 to 1 during the fall. The latest start is 0.4 and the longest fall 0.6 of
        // the time, so the last paper is down when seconds have passed.
        const float fallen = (age_ / seconds - start) / pace;
        if (fallen <= 0 || fallen >= 1) continue;
        // The height goes from 3% above the area to 3% below it.
        const Vector2 middle{area.x + place * area.width + 40 * std::sin(sway + age_ * 2.2f),
                             area.y + area.height * (1.03f - 1.06f * fallen)};
        const float turn = sway + age_ * spin * 0.3f;
        const Vector2 along = Vector2{std::cos(turn), std::sin(turn)} * size;
        const Vector2 across = Vector2{-along.y, along.x} * (0.6f * std::sin(age_ * spin));  // it tumbles
        const Color& color = papers[i % std::size(papers)];
        const int first = triangles.Add(middle - along - across, color);
        triangles.Add(middle + along - across, color);
        triangles.Add(middle + along + across, color);
        triangles.Add(middle - along + across, color);
        triangles.AddTriangle(first, first + 1, first + 2);
        triangles.AddTriangle(first, first + 2, first + 3);
    }
}

void Confetti::OnEnabled() {
    CustomGraphic::OnEnabled();
    age_ = 0;
}
void Confetti::OnFrame() {
    // Tested before the age grows, so one last redraw comes after the end and leaves nothing
    // drawn.
    if (age_ > seconds) return;
    age_ += Time::UnscaledDelta();
    Redraw();
}
