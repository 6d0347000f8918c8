namespace Engine;

/// <summary>Whatever is drawn on the stage by layer and order, so that an actor can sort all it is made of.</summary>
public interface ISorted
{
    SortingLayer Layer { get; set; }

    int Order { get; set; }
}
